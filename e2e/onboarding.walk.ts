/*
 * Checks that a member who last saw an older announcement gets the new one a single time, on a
 * screen just 390 pixels high.
 */
import { expect, logIn, phone, test } from './walk.ts';

test.use({ ...phone, viewport: { width: 844, height: 390 } });

test('new features are announced once, and the dialog can be closed on a phone held sideways', async ({ page }) => {
  await page.addInitScript(() => {
    // This script runs again on the reload below. Without the condition it would put back '6', and
    // the dialog would return.
    if (!localStorage.getItem('onboarding.shownModalVersion'))
      localStorage.setItem('onboarding.shownModalVersion', '6');
  });
  await logIn(page);
  const news = page.getByRole('dialog').filter({ hasText: 'Mehr Platz für wichtiges' });
  const button = news.getByRole('button', { name: "Los geht's!" });
  await expect(button).toBeInViewport({ ratio: 1 });
  await button.click();
  await expect(news).toBeHidden();
  await page.reload();
  await expect(page.getByRole('textbox')).toBeVisible();
  await expect(news).toHaveCount(0);
});
