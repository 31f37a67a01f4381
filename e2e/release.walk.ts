/*
 * Checks what happens to a member who is logged in while a release replaces the files of the
 * client. In the first test, the client has fetched its remaining files in advance, so the screens
 * open although the old files are gone. In the second, one file is missing before it was fetched,
 * and the member gets a button that reloads the page.
 */
import type { Page } from '@playwright/test';
import { openSettings } from './open-settings.ts';
import { desktop, entry, expect, layer, lines, logIn, test, view } from './walk.ts';

test.use(desktop);

const screens: Record<string, (page: Page) => Promise<void>> = {
  'the contacts': async page => {
    await entry(page, /^Kontakte/).click();
    await expect(view(page, 'contacts').getByText(/^Erhaltene Anfragen/)).toBeVisible();
  },
  'the menu of a member': async page => {
    await lines(page).getByRole('button', { name: 'Bergziege' }).first().click();
    await expect(page.getByText('Profil öffnen')).toBeVisible();
    await page.keyboard.press('Escape');
  },
  'the settings': page => openSettings(page, 'Privatsphäre'),
  'the profile editor': async page => {
    await page.getByRole('button', { name: 'Eigenes Profil' }).click();
    await expect(layer(page).getByText('Beziehungsstatus')).toBeVisible();
    await layer(page).getByRole('button', { name: 'Profil bearbeiten' }).click();
    await expect(layer(page).getByRole('textbox', { name: 'Hobbies', exact: true })).toBeVisible();
  },
};

test('a member who is inside during a release can open everything', async ({ page, control }) => {
  const received = new Set<string>();
  page.on('requestfinished', request => received.add(new URL(request.url()).pathname));
  const listing = page.waitForResponse(/\.later\.json$/);
  await logIn(page);
  const files: string[] = await (await listing).json();
  // The listing names the files that the client fetches later. The list of those not yet received
  // must become empty before the fault is ordered, or the test would delete files that are still
  // on their way.
  await expect.poll(() => files.filter(file => !received.has(file)), { timeout: 20_000 }).toEqual([]);

  // The release deletes all files of the version that this page uses. Requests for them would cause console errors.
  await control.order('fault', { operation: '/assets/', status: 404, times: 1000 });
  for (const [name, open] of Object.entries(screens)) await test.step(name, () => open(page));
});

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
    // Gives the start page another script name, as a new release would, so that the client can
    // tell that its own version is outdated.
    const body = (await response.text()).replace(/index-[\w-]+\.js/g, 'index-next.js');
    await route.fulfill({ response, body });
  });
  await entry(page, /^Kontakte/).click();
  const retry = page.getByRole('button', { name: 'Erneut versuchen' });
  await expect(retry).toBeVisible({ timeout: 3000 }); // a file that is only late is requested for longer
  // Must come before the retry, because the reloaded page needs the real start page and the real
  // file.
  await page.unrouteAll();
  await retry.click();
  await expect(view(page, 'contacts').getByText(/^Erhaltene Anfragen/)).toBeVisible();
});
