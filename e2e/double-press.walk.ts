import type { Locator } from '@playwright/test';
import { atRest, desktop, entry, expect, landing, lines, logIn, openLogin, phone, test, view } from './walk.ts';

/** Time from the first press to the second one, in ms. Playwright's own double click leaves the page none to change. */
const pause = 150;

async function doubleClick(button: Locator) {
  const { mouse } = button.page();
  await button.click();
  await button.page().waitForTimeout(pause);
  await mouse.down({ clickCount: 2 });
  await mouse.up({ clickCount: 2 });
}

async function doubleTap(button: Locator) {
  const { x, y, width, height } = (await button.boundingBox())!;
  const tap = () => button.page().touchscreen.tap(x + width / 2, y + height / 2);
  await tap();
  await button.page().waitForTimeout(pause);
  await tap();
}

test.describe('on a wide window', () => {
  test.use(desktop);

  test('a double click does what a single one does', async ({ page }) => {
    await logIn(page);
    await expect(lines(page).first()).toBeVisible();

    // "Channel verlassen" appears below the pointer.
    await entry(page, /^Messenger/).click();
    await doubleClick(page.getByRole('button', { name: 'Ansicht schließen' }));
    await expect(view(page, 'messenger')).toBeHidden();

    await doubleClick(view(page, 'channel').getByRole('button', { name: 'Menü' }));
    await expect(page.getByRole('menu')).toBeVisible();
    await page.keyboard.press('Escape');

    // The box opens where its button was.
    await doubleClick(view(page, 'channel').getByRole('button', { name: 'Smileys' }));
    await expect(page.getByRole('button', { name: /^:/ }).first()).toBeVisible();
    await expect(page.locator('.SmileyToken')).toHaveCount(0);

    // The next request moves up.
    await entry(page, /^Kontakte/).click();
    await expect(page.getByText('Erhaltene Anfragen (2)')).toBeVisible();
    await doubleClick(page.getByRole('button', { name: 'Ablehnen' }).first());
    await expect(page.getByText('Erhaltene Anfragen (1)')).toBeVisible();

    await expect(view(page, 'channel')).toBeVisible();
  });

  test('quick presses of the same thing count', async ({ page }) => {
    await logIn(page);
    const field = view(page, 'channel').getByRole('textbox');
    await view(page, 'channel').getByRole('button', { name: 'Smileys' }).click();
    const smiley = page.getByRole('button', { name: /^:/ }).first();
    await smiley.click({ clickCount: 3, delay: 10 });
    await expect(field.locator('.SmileyToken')).toHaveCount(3);
  });

  test('a double click on a link of the login page opens one page', async ({ page }) => {
    await openLogin(page);
    await doubleClick(landing(page).getByRole('link', { name: 'Registrieren' }));
    await expect(landing(page).getByRole('link', { name: 'Einloggen' })).toBeVisible();
  });
});

test.describe('on a phone', () => {
  test.use(phone);

  test('a double tap does what a single one does, but quick taps on two buttons both count', async ({ page }) => {
    await logIn(page);
    const channel = view(page, 'channel');
    await channel.getByRole('button', { name: 'Smileys' }).tap();
    const smileys = page.getByRole('button', { name: /^:/ });
    await atRest(smileys.first());
    await smileys.nth(0).tap();
    await smileys.nth(1).tap();
    await expect(channel.locator('.SmileyToken')).toHaveCount(2);

    await page.getByRole('button', { name: /^Nickliste öffnen/ }).click();
    await doubleTap(page.getByRole('region', { name: 'Nickliste' }).getByRole('button', { name: 'Zurück' }));
    await expect(lines(page).first()).toBeVisible();
  });
});
