import { desktop, expect, landing, phone, submitLogin, test } from './walk.ts';

for (const [size, options] of Object.entries({ phone, desktop })) {
  test.describe(size, () => {
    test.use(options);

    test('a member logs in by the form, and is still there after a reload', async ({ page }) => {
      await page.goto('/');
      await landing(page).getByRole('link', { name: 'Einloggen' }).first().click();
      await submitLogin(page, 'Anna');
      await expect(page.locator('#safe-area-inset-top')).toBeAttached();

      await page.reload();
      await expect(page.locator('#safe-area-inset-top')).toBeAttached();
      await expect(page.locator('#landing-frame')).toHaveCount(0);
    });
  });
}

test('who is locked for good learns it and goes back to the login page', async ({ page }) => {
  await page.addInitScript(() => localStorage.setItem('hasOnceLoggedIn', 'true'));
  await page.goto('/');
  await submitLogin(page, 'Sperrfall');
  await expect(page.getByText('"Sperrfall" ist gesperrt.')).toBeVisible();
  await expect(page.getByText(/permanent gesperrt\./)).toBeVisible();
  await page.getByText('Ausloggen').click();
  await expect(landing(page).getByPlaceholder('Dein Nickname')).toBeVisible();
});

test('a wrong password keeps the member at the form', async ({ page }) => {
  await page.addInitScript(() => localStorage.setItem('hasOnceLoggedIn', 'true'));
  await page.goto('/');
  await submitLogin(page, 'Anna', 'falsch');
  await expect(
    landing(page)
      .getByText(/Passwort/)
      .first(),
  ).toBeVisible();
  await expect(page.locator('#safe-area-inset-top')).toHaveCount(0);
});
