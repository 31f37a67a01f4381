/*
 * Tries out dialogs, menus and snackbars on the pages of a gallery, which `openGallery` opens by
 * name. The tests follow where the focus goes, where a press begins and ends, and how long a
 * message stays. Each one opens its own page, so they don't depend on each other.
 */
import { putFinger } from './finger.ts';
import { expect, openGallery, test } from './gallery.ts';
import { phone } from './walk.ts';

test('a dialog keeps the focus, and Escape closes only the topmost overlay', async ({ page }) => {
  await openGallery(page, 'dialogs');
  const opener = page.getByRole('button', { name: 'One button' });
  const dialog = page.getByRole('dialog', { name: 'Server wählen' });
  await opener.click();
  await expect(dialog.getByRole('button', { name: 'Okay' })).toBeFocused();
  // Tab leads from "Okay" to a field of the same dialog, not to the page behind it.
  await page.keyboard.press('Tab');
  await expect(dialog.getByPlaceholder('Enter URL')).toBeFocused();

  await dialog.getByRole('combobox').click();
  // Two overlays are open now, the list on top of the dialog. The first Escape takes away the list
  // alone, the second one the dialog.
  await page.keyboard.press('Escape');
  await expect(page.getByRole('listbox')).toHaveCount(0);
  await expect(dialog).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(dialog).toHaveCount(0);
  await expect(opener).toBeFocused();
});

test('a dialog is closed only by a press that starts outside it', async ({ page }) => {
  await openGallery(page, 'dialogs');
  for (const name of ['Two buttons', 'Small box']) {
    await page.getByRole('button', { name }).click();
    const dialog = page.getByRole('dialog');
    await dialog.hover();
    await page.mouse.down();
    // The press begins inside the dialog and ends outside, as when someone marks text and slips
    // over the edge. That must not close it, while a whole click at the same point does.
    await page.mouse.move(5, 500);
    await page.mouse.up();
    await expect(dialog).toBeVisible();
    await page.mouse.click(5, 500);
    await expect(dialog).toHaveCount(0);
  }
});

test("a message's menu opens by mouse and by keyboard", async ({ page }) => {
  await openGallery(page, 'menus');
  await page.getByText('Hallo Luna!').hover();
  await page.getByRole('button', { name: 'Menü' }).first().click();
  await page.getByRole('menuitem', { name: 'Kopieren' }).click();
  await expect(page.getByText('last action: Kopieren')).toBeVisible();
  await expect(page.getByRole('menu')).toHaveCount(0);

  // The key is pressed on the parent of the text, so Tab moves on from there to the message's menu
  // button.
  await page.getByText('Schön!').locator('..').press('Tab');
  await expect(page.getByRole('button', { name: 'Menü' }).first()).toBeFocused();
  await page.keyboard.press('Enter');
  await page.keyboard.press('ArrowUp');
  await page.keyboard.press('Enter');
  await expect(page.getByText('last action: Weiterleiten')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Menü' }).first()).toBeFocused();
});

test.describe('in the browser of an iPhone', () => {
  test.use({ ...phone, userAgent: 'Mozilla/5.0 (iPhone; CPU iPhone OS 17_5 like Mac OS X) Safari/604.1' });

  test('a long press opens the menu of a message, and lifting the finger presses nothing', async ({ page }) => {
    // Safari on iPhones has no such event.
    await page.addInitScript(() => addEventListener('contextmenu', event => event.stopImmediatePropagation(), true));
    await openGallery(page, 'menus');
    const { x, y, width, height } = (await page.getByText('Wie war dein Wochenende?').boundingBox())!;
    const finger = await putFinger(page, x + width / 2, y + height / 2);
    await expect(page.getByRole('menu')).toBeVisible();
    await finger.lift();
    // A press caused by lifting the finger would give no sign to wait for, so it gets 300 ms in
    // which it could close the menu.
    await page.waitForTimeout(300);
    await expect(page.getByRole('menu')).toBeVisible();
  });
});

test('a repeated error is shown once and for longer, and the next message waits', async ({ page }) => {
  // Installed before the page opens, so that the page's timers run on this clock.
  await page.clock.install();
  await openGallery(page, 'snackbars');
  const snackbar = page.getByRole('alert');
  const fail = page.getByRole('button', { name: 'Something failed' });
  await fail.click();
  await fail.click();
  await fail.click();
  await page.getByRole('button', { name: 'It worked' }).click();
  // After 9.5 seconds the error is still there, and at 10.1 seconds the next message has replaced
  // it. The locator also has to match a single alert, so three failures must not show three
  // snackbars.
  await page.clock.runFor(9500);
  await expect(snackbar).toHaveText('Ups - da ist wohl etwas schief gelaufen.');
  await page.clock.runFor(600);
  await expect(snackbar).toHaveText('Nachricht weitergeleitet');
});
