import { desktop, entry, expect, logIn, test, view } from './walk.ts';

test.use(desktop);

test('a screen that is missing after a release can be opened by reloading the page', async ({
  page,
  expectedErrors,
}) => {
  expectedErrors.push(/404/, /Code could not be fetched/);
  await logIn(page);
  const isDeleted = /\/assets\/contacts-/;
  await page.route(isDeleted, route => route.fulfill({ status: 404 }));
  await page.route('/', async route => {
    const response = await route.fetch();
    const body = (await response.text()).replace(/index-[\w-]+\.js/g, 'index-next.js');
    await route.fulfill({ response, body });
  });
  await entry(page, /^Kontakte/).click();
  const retry = page.getByRole('button', { name: 'Erneut versuchen' });
  await expect(retry).toBeVisible({ timeout: 3000 }); // a file that is only late is requested for longer
  await page.unrouteAll();
  await retry.click();
  await expect(view(page, 'contacts').getByText(/^Erhaltene Anfragen/)).toBeVisible();
});
