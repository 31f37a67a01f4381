import type { CDPSession, Locator, Page } from '@playwright/test';
import { expect, openGallery, test } from './gallery.ts';
import { atRest, phone } from './walk.ts';

const field = (page: Page) => page.getByRole('textbox').last();
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();
const sent = (page: Page, text: string) => page.getByText(JSON.stringify(text));

test('Enter sends, Shift+Enter starts a new line, and blank text can’t be sent', async ({ page }) => {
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

test('mentions and smileys are edited like single characters', async ({ page }) => {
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

test('a smiley at the end of a long text is visible down to its lower edge', async ({ page }) => {
  await openGallery(page, 'composer');
  await field(page).click();
  await page.keyboard.insertText('Es war einmal. '.repeat(150));
  await button(page, 'Smileys').click();
  await button(page, ':cake:').click();
  const smiley = field(page).locator('.SmileyToken');
  await atRest(smiley);
  const readEnd = (element: Locator) => element.evaluate(node => Math.floor(node.getBoundingClientRect().bottom));
  expect(await readEnd(smiley)).toBeLessThanOrEqual(await readEnd(field(page)));
});

test('a copied mention stays a mention, undo doesn’t restore a sent text, and a click on a smiley moves the caret', async ({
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
  await atRest(smiley);
  const { width, height } = (await smiley.boundingBox())!;
  await smiley.click({ position: { x: 2, y: height / 2 } });
  await page.keyboard.type('a');
  await smiley.click({ position: { x: width - 2, y: height / 2 } });
  await page.keyboard.type('b');
  await page.keyboard.press('Enter');
  await expect(sent(page, 'a:cake:b c')).toBeVisible();
});

test('the smiley box can be opened, entered and closed by keyboard', async ({ page }) => {
  await openGallery(page, 'composer');
  await button(page, 'Smileys').press('Enter');
  const firstSmiley = page.getByRole('button', { name: /^:/ }).first();
  await expect(firstSmiley).toBeVisible();
  await page.keyboard.press('Tab');
  await expect(firstSmiley).toBeFocused();
  await page.keyboard.press('Shift+Tab');
  await expect(field(page)).toBeFocused();
  await page.keyboard.press('Tab');
  await page.waitForTimeout(200); // until the field has released the on-screen keyboard
  await page.keyboard.press('Escape');
  await expect(firstSmiley).toHaveCount(0);
  await expect(field(page)).toBeFocused();
});

test('the smiley box inserts into the input that has opened it last', async ({ page }) => {
  await openGallery(page, 'composer');
  const comment = page.getByRole('textbox').first();
  await button(page, 'Smileys').click();
  await button(page, 'Smileys').click(); // the button of the other input, because the first one is now called "Tastatur"
  await button(page, ':cake:').click();
  await expect(comment.getByRole('img')).toHaveCount(1);
  await expect(field(page)).toBeEmpty();
  await expect(field(page)).toHaveAttribute('inputmode', 'text');
});

test('typing renders no component', async ({ page }) => {
  // React reports each render to its developer tools.
  await page.addInitScript(() => {
    const hook = { supportsFiber: true, renders: 0, inject: () => 1, onCommitFiberRoot: () => hook.renders++ };
    Object.assign(window, { __REACT_DEVTOOLS_GLOBAL_HOOK__: hook });
  });
  const countRenders = () => page.evaluate('__REACT_DEVTOOLS_GLOBAL_HOOK__.renders');

  await openGallery(page, 'composer');
  await field(page).click();
  await page.keyboard.type('Ha'); // the first letter hides the placeholder and enables the button
  const renders = await countRenders();
  expect(renders).toBeGreaterThan(0);
  await page.keyboard.type('llo ihr Lieben');
  await expect(field(page)).toHaveText('Hallo ihr Lieben');
  expect(await countRenders()).toBe(renders);
});

test.describe('on a phone', () => {
  test.use({
    ...phone,
    userAgent: 'Mozilla/5.0 (Linux; Android 14) AppleWebKit/537.36 Chrome/140.0.0.0 Mobile Safari/537.36',
  });

  /** Types a word like the keyboard of a phone, which may still replace it by a suggestion. */
  async function compose(cdp: CDPSession, word: string) {
    for (let end = 1; end <= word.length; end++) {
      const text = word.slice(0, end);
      await cdp.send('Input.imeSetComposition', { text, selectionStart: end, selectionEnd: end });
    }
  }

  /** Deletes like the keyboard of a phone, which doesn't report the key. */
  async function deleteBackward(cdp: CDPSession) {
    const key = { key: 'Unidentified', windowsVirtualKeyCode: 229 };
    await cdp.send('Input.dispatchKeyEvent', { ...key, type: 'rawKeyDown', commands: ['deleteBackward'] });
    await cdp.send('Input.dispatchKeyEvent', { ...key, type: 'keyUp' });
  }

  test('the keyboard of a phone can suggest words, delete smileys and start new lines', async ({ page, context }) => {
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
