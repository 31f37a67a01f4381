/*
 * Types into the chat input and checks the list of suggestions for members, channels and earlier
 * inputs. The text is typed key by key, because the suggestions follow the word at the cursor.
 * Enter has two meanings that the walks tell apart: it takes a chosen suggestion, or sends the
 * text if none fits.
 */
import { desktop, expect, lines, logIn, test } from './walk.ts';

test.use(desktop);

test('members, channels and earlier inputs are suggested, and can be chosen by keyboard', async ({ page }) => {
  await logIn(page);
  const field = page.getByRole('textbox').last();
  const options = page.getByRole('option');
  const chosen = page.getByRole('option', { selected: true }).last(); // a list that is fading out is still in the page

  await field.pressSequentially('Hallo @ba');
  await expect(options).toHaveText(['Balkongärtner', 'Basti']);
  await page.keyboard.press('ArrowDown');
  await expect(chosen).toHaveText('Basti');
  await page.keyboard.press('Enter');
  await expect(field).toHaveText('Hallo @Basti ');

  // A single Backspace removes the whole inserted name and its space, but leaves the "@", which
  // brings the list back.
  await page.keyboard.press('Backspace');
  await expect(field).toHaveText('Hallo @');
  await expect(chosen).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(options).toHaveCount(0);

  await page.keyboard.type('Basti');
  await page.keyboard.press('Tab');
  await field.pressSequentially('auf in #Fli');
  await expect(chosen).toContainText('Flirt');
  // The first Enter inserts the channel, the second one sends the line and empties the field.
  await page.keyboard.press('Enter');
  await page.keyboard.press('Enter');
  await expect(field).toHaveText('');

  await page.keyboard.press('ArrowUp');
  await expect(chosen).toHaveText('Hallo @Basti auf in #Flirt ');
  await page.keyboard.press('Enter');
  await expect(field).toHaveText('Hallo @Basti auf in #Flirt ');
});

test('Enter sends the typed text instead of a channel that doesn’t match it', async ({ page, control }) => {
  await logIn(page);
  const field = page.getByRole('textbox').last();
  await field.pressSequentially('Wir sind die #');
  await expect(page.getByRole('option').first()).toBeVisible();
  // Delays the answer for "#1", so Enter is pressed while the suggestions for "#" may still be
  // listed.
  await control.order('fault', { operation: 'ChannelGroupsByPrefix', delay: 2000 });
  await page.keyboard.type('1');
  await page.keyboard.press('Enter');
  await expect(lines(page).filter({ hasText: /Wir sind die\s+1/ })).toBeVisible(); // "#" begins a new line
});
