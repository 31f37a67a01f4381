import type { CDPSession, Page } from '@playwright/test';
import { expect, openGallery, test } from './gallery.ts';
import { phone } from './walk.ts';

const field = (page: Page) => page.getByRole('textbox').last();
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();
const sent = (page: Page, text: string) => page.getByText(JSON.stringify(text));

test('Enter sends, Shift+Enter breaks the line, and blanks alone stay', async ({ page }) => {
  await openGallery(page, 'composer');
  await field(page).click();
  await page.keyboard.type('  ');
  await page.keyboard.press('Enter');
  await expect(button(page, 'Senden')).toBeDisabled();

  await page.keyboard.type('Hallo');
  await page.keyboard.press('Shift+Enter');
  await page.keyboard.type('du');
  await page.keyboard.press('Enter');
  await expect(sent(page, '  Hallo\ndu')).toBeVisible();
  await expect(field(page)).toBeEmpty();
  await expect(field(page)).toBeFocused();
});

test('mentions and smileys stand in the text as a whole', async ({ page }) => {
  await openGallery(page, 'composer');
  await button(page, 'Greet Anna Lena').click();
  await field(page).getByText('@Anna Lena').click();
  await page.keyboard.type('!');
  await page.keyboard.press('End');
  await page.keyboard.press('Control+Backspace');
  await page.keyboard.type('Wien');
  await page.keyboard.press('ArrowLeft');
  await page.keyboard.press('ArrowLeft');
  await button(page, 'Smileys').click();
  await button(page, ':cake:').click();
  await expect(field(page)).toBeFocused();
  await page.keyboard.type('x');
  await page.keyboard.press('Enter');
  await expect(sent(page, 'Hallo {@Anna Lena}! in Wi:cake: xen')).toBeVisible();
  await expect(page.getByRole('button', { name: /^:/ }).first()).toHaveAccessibleName(':cake:');

  await page.keyboard.press('Escape');
  await expect(page.getByText('ZULETZT BENUTZT')).toHaveCount(0);
});

test('a copied mention stays one, a press on a smiley moves the caret, and what was sent is not undone', async ({
  page,
}) => {
  await openGallery(page, 'composer');
  await button(page, 'Greet Anna Lena').click();
  await field(page).press('ControlOrMeta+a');
  await page.keyboard.press('ControlOrMeta+x');
  await expect(field(page)).toBeEmpty();
  await page.keyboard.press('ControlOrMeta+v');
  await page.keyboard.press('ControlOrMeta+v');
  await page.keyboard.press('Enter');
  await expect(sent(page, 'Hallo {@Anna Lena} in {^Flirt}Hallo {@Anna Lena} in {^Flirt}')).toBeVisible();
  await page.keyboard.press('ControlOrMeta+z');
  await expect(field(page)).toBeEmpty();

  await button(page, 'Smileys').click();
  await button(page, ':cake:').click();
  await page.keyboard.type('c');
  const smiley = field(page).locator('.SmileyToken');
  const { width, height } = (await smiley.boundingBox())!;
  await smiley.click({ position: { x: 2, y: height / 2 } });
  await page.keyboard.type('a');
  await smiley.click({ position: { x: width - 2, y: height / 2 } });
  await page.keyboard.type('b');
  await page.keyboard.press('Enter');
  await expect(sent(page, 'a:cake:b c')).toBeVisible();
});

test('keys alone lead into the smiley box and back', async ({ page }) => {
  await openGallery(page, 'composer');
  await button(page, 'Smileys').press('Enter');
  const firstSmiley = page.getByRole('button', { name: /^:/ }).first();
  await expect(firstSmiley).toBeVisible();
  await page.keyboard.press('Tab');
  await expect(firstSmiley).toBeFocused();
  await page.keyboard.press('Shift+Tab');
  await expect(field(page)).toBeFocused();
  await page.keyboard.press('Tab');
  await page.waitForTimeout(200); // by then the field has given up the keyboard
  await page.keyboard.press('Escape');
  await expect(firstSmiley).toHaveCount(0);
  await expect(field(page)).toBeFocused();
});

test('the smiley box comes over to the input that asks for it', async ({ page }) => {
  await openGallery(page, 'composer');
  const comment = page.getByRole('textbox').first();
  await button(page, 'Smileys').click();
  await button(page, 'Smileys').click(); // the other one: the first offers the keyboard now
  await button(page, ':cake:').click();
  await expect(comment.getByRole('img')).toHaveCount(1);
  await expect(field(page)).toBeEmpty();
  await expect(field(page)).toHaveAttribute('inputmode', 'text');
});

test('a key press redraws nothing on the page', async ({ page }) => {
  // React tells its developer tools of everything it draws.
  await page.addInitScript(() => {
    const hook = { supportsFiber: true, drawings: 0, inject: () => 1, onCommitFiberRoot: () => hook.drawings++ };
    Object.assign(window, { __REACT_DEVTOOLS_GLOBAL_HOOK__: hook });
  });
  const countDrawings = () => page.evaluate('__REACT_DEVTOOLS_GLOBAL_HOOK__.drawings');

  await openGallery(page, 'composer');
  await field(page).click();
  await page.keyboard.type('Ha'); // the first letter takes the placeholder away and lights the button
  const drawings = await countDrawings();
  expect(drawings).toBeGreaterThan(0);
  await page.keyboard.type('llo ihr Lieben');
  await expect(field(page)).toHaveText('Hallo ihr Lieben');
  expect(await countDrawings()).toBe(drawings);
});

test.describe('on a phone', () => {
  test.use({
    ...phone,
    userAgent: 'Mozilla/5.0 (Linux; Android 14) AppleWebKit/537.36 Chrome/140.0.0.0 Mobile Safari/537.36',
  });

  /** A word stays open to the keyboard's suggestions until the next one begins. */
  async function compose(cdp: CDPSession, word: string) {
    for (let end = 1; end <= word.length; end++) {
      const text = word.slice(0, end);
      await cdp.send('Input.imeSetComposition', { text, selectionStart: end, selectionEnd: end });
    }
  }

  /** Phones' keyboards name no key: the page only hears that something is to be deleted. */
  async function deleteBackward(cdp: CDPSession) {
    const key = { key: 'Unidentified', windowsVirtualKeyCode: 229 };
    await cdp.send('Input.dispatchKeyEvent', { ...key, type: 'rawKeyDown', commands: ['deleteBackward'] });
    await cdp.send('Input.dispatchKeyEvent', { ...key, type: 'keyUp' });
  }

  test('words are composed, smileys deleted, and Enter breaks the line', async ({ page, context }) => {
    const cdp = await context.newCDPSession(page);
    await openGallery(page, 'composer');
    await field(page).tap();
    await compose(cdp, 'Hal');
    await cdp.send('Input.insertText', { text: 'Hallo' });
    await page.keyboard.press('Enter');

    await button(page, 'Smileys').tap();
    await button(page, ':kiss:').tap();
    await button(page, ':cake:').tap();
    await expect(field(page).getByRole('img')).toHaveCount(2);
    await deleteBackward(cdp);
    await expect(field(page).getByRole('img')).toHaveCount(1);

    await button(page, 'Senden').tap();
    await expect(sent(page, 'Hallo\n:kiss:  ')).toBeVisible();
    await field(page).tap();
    await expect(button(page, 'Smileys')).toBeVisible();

    await compose(cdp, 'Na');
    await button(page, 'Senden').tap();
    await expect(sent(page, 'Na')).toBeVisible();
    await page.keyboard.type('du');
    await expect(field(page)).toHaveText('du');
  });
});
