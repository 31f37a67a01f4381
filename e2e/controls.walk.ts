/*
 * Drives single controls on gallery pages in the browser and checks how they answer the mouse, the
 * keyboard and changed settings. A test opens a gallery page by name through openGallery, finds
 * its controls by role, class or test id, acts on them and compares the result. No page state is
 * handed from one test to the next. Checks that await expect retry until they match, while places,
 * counts and attributes read directly are single snapshots, so the code waits for the page to
 * settle before it takes them.
 */
import type { Page } from '@playwright/test';
import { expect, openGallery, test } from './gallery.ts';

/**
 * A pattern instead of a string, because the computed value of the background shorthand holds more
 * than the colour, such as repeat and position.
 */
const green = /rgb\(92, 169, 4\)/;
/**
 * The key doubles as the name of the gallery page to open, and the function finds the control on
 * that page whose background takes the accent colour.
 */
const accentedControls: Record<string, (page: Page) => ReturnType<Page['locator']>> = {
  buttons: page => page.getByRole('button', { name: 'Speichern' }),
  choices: page => page.getByRole('switch', { name: 'Im letzten Channel starten' }),
  tabs: page => page.locator('.Mur-TabIndicator').first(),
};

test('a new accent colour reaches the controls without adding style rules', async ({ page }) => {
  // Counts top-level rules of the style sheets in the document; rules nested in a media query
  // count as one with it.
  const countRules = () =>
    page.evaluate(() => [...document.styleSheets].reduce((count, { cssRules }) => count + cssRules.length, 0));
  for (const [name, find] of Object.entries(accentedControls)) {
    await openGallery(page, name);
    // Without this check, a control that is green from the start would pass the check after the
    // click, too.
    await expect(find(page)).not.toHaveCSS('background', green);
    // Taken between opening the page and pressing the colour, so a difference later can come from
    // the change of colour alone and not from loading the page.
    const rules = await countRules();
    await page.getByRole('button', { name: 'light green' }).click();
    await expect(find(page)).toHaveCSS('background', green);
    expect(await countRules()).toBe(rules);
  }
});

test('a slider and its number fields stay in sync, and its handles never cross', async ({ page }) => {
  await openGallery(page, 'choices');
  const [lower, upper] = [page.getByRole('slider').nth(0), page.getByRole('slider').nth(1)];
  const [lowerAge, upperAge] = [page.locator('[data-test-id=min-age]'), page.locator('[data-test-id=max-age]')];

  const handle = (await lower.boundingBox())!;
  // Grabs the handle 12 px inside its top left corner.
  await page.mouse.move(handle.x + 12, handle.y + 12);
  await page.mouse.down();
  // The pointer ends 18 px further right but 188 px lower, so dragging has to go on after the
  // pointer has left the handle.
  await page.mouse.move(handle.x + 30, handle.y + 200);
  // The next line reads aria-valuenow once, so the drag must have taken effect by then. Waiting
  // until the field has left 20 ensures that.
  await expect(lowerAge).not.toHaveValue('20');
  await expect(lowerAge).toHaveValue((await lower.getAttribute('aria-valuenow'))!);
  // Goes far beyond the upper handle; the lower age has to stop at 40 instead of following the
  // pointer.
  await page.mouse.move(handle.x + 900, handle.y);
  await page.mouse.up();
  await expect(lowerAge).toHaveValue('40');

  await upper.press('PageUp');
  await expect(upperAge).toHaveValue('50');
  // 70 is above the upper age of 50. After Tab leaves the field, the value is cut to 50, so both
  // handles may meet but not cross.
  await lowerAge.fill('70');
  await lowerAge.press('Tab');
  await expect(lowerAge).toHaveValue('50');
  await expect(lower).toHaveAttribute('aria-valuenow', '50');
});

test('a select near the lower edge opens upwards, and finds options by their first letters', async ({ page }) => {
  await openGallery(page, 'choices');
  const select = page.locator('[data-test-id=names-10]').last();
  // The argument false aligns the lower edge of the field with the lower edge of the visible area,
  // which leaves no room for a list below it.
  await select.evaluate(element => element.scrollIntoView(false));
  await select.click();
  const list = page.getByRole('listbox');
  const [listBox, field] = [await list.boundingBox(), await select.boundingBox()];
  // y grows downwards: a list at 300 with a height of 200 ends at 500, so the field has to start
  // below 500.
  expect(listBox!.y + listBox!.height).toBeLessThan(field!.y);

  // "Bob" starts with "b" but not with "bb", so the second letter has to lead on to another option
  // instead of ending the search without a match.
  await page.keyboard.type('bb');
  await page.keyboard.press('Enter');
  await expect(select).toHaveValue('Bob');
  await expect(list).toHaveCount(0);
  await expect(select).toBeFocused();
});

test('fields keep the focus while their icons are pressed, and show numbers in the German format', async ({ page }) => {
  await openGallery(page, 'fields');
  const search = page.getByPlaceholder('Kontakt suchen');
  await search.click({ position: { x: 10, y: 10 } });
  await page.keyboard.type('Alma');
  const clear = page.locator('.Mur-InputFrame', { has: search }).getByRole('button', { name: 'Eingabe löschen' });
  await clear.click();
  await expect(search).toHaveValue('');
  await expect(search).toBeFocused();
  await search.fill('Bruno');
  // Unlike the click above, press first moves the focus to the button, so here the field has to
  // get it back.
  await clear.press('Enter');
  await expect(search).toBeFocused();

  // A password input has no textbox role. The locator is resolved when it is used, which is after
  // the next press has turned the input into a text field.
  const password = page.getByRole('textbox', { name: 'Passwort' });
  await page.getByRole('button', { name: 'Passwort anzeigen' }).click();
  await expect(password).toHaveAttribute('type', 'text');

  await openGallery(page, 'choices');
  const degrees = page.locator('[data-test-id=degrees]');
  await expect(degrees).toHaveValue('1.234,5');
  await degrees.press('ArrowUp');
  // While the field is edited, the dot for thousands is left out: 1.234,5 plus 1 reads 1235,5, and
  // leaving the field turns it into 1.235,5.
  await expect(degrees).toHaveValue('1235,5');
  await degrees.press('Tab');
  await expect(degrees).toHaveValue('1.235,5');
  await page.keyboard.press('Shift+Tab');
  // The 7 replaces the whole number, so coming back with the keyboard has to select the content.
  await page.keyboard.type('7');
  await expect(degrees).toHaveValue('7');
});

test('a floating button shows and hides the actions above it', async ({ page }) => {
  await openGallery(page, 'floating-buttons');
  const button = page.getByRole('button', { name: 'Aktionen' }).first();
  const kiss = page.getByRole('menuitem', { name: 'Küssen' }).first();
  await button.hover();
  await kiss.click();
  await expect(page.getByText('Kuss', { exact: true })).toBeVisible();
  // Measured after the action was pressed, so the actions must still be open at this point.
  const [action, origin] = [await kiss.boundingBox(), await button.boundingBox()];
  expect(action!.y + action!.height).toBeLessThan(origin!.y);

  await page.mouse.click(100, 300);
  await expect(button).toHaveAttribute('aria-expanded', 'false');
  await expect(kiss).toBeHidden();
  await button.press('Enter');
  await expect(kiss).toBeVisible();
  await page.keyboard.press('Tab');
  await expect(page.getByRole('menuitem').first()).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(kiss).toBeHidden();
  await expect(button).toBeFocused();
});

test('a group of radio buttons is one stop of the Tab key, and arrow keys choose the next button', async ({ page }) => {
  await openGallery(page, 'choices');
  const [miniChat, messenger] = [page.getByRole('radio').nth(0), page.getByRole('radio').nth(1)];
  await miniChat.click();
  await page.keyboard.press('ArrowDown');
  await expect(messenger).toBeChecked();
  await expect(messenger).toBeFocused();
  // The list also wraps around: from the second button the choice passes the end and returns to
  // the first.
  await page.keyboard.press('ArrowDown'); // skips the disabled one
  await expect(miniChat).toBeChecked();
  // Leaving the group and coming back has to land on the checked button, and one more Tab has to
  // leave the radio buttons altogether.
  await page.keyboard.press('Shift+Tab');
  await page.keyboard.press('Tab');
  await expect(miniChat).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(page.getByRole('radio').and(page.locator(':focus'))).toHaveCount(0);
});

test('with reduced motion, tabs and their panels change at once', async ({ page }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await openGallery(page, 'tabs');
  const indicator = page.locator('.Mur-TabIndicator').first();
  const readPlace = () => indicator.evaluate(element => element.getBoundingClientRect().x);
  const before = await readPlace();
  await page.locator('.Mur-Tab').nth(1).click();
  // Read once, right after the click. An indicator still sliding would give a place in between,
  // which would differ from the one read 300 ms later.
  const after = await readPlace();
  expect(after).toBeGreaterThan(before);
  await page.waitForTimeout(300);
  expect(await readPlace()).toBe(after);
});
