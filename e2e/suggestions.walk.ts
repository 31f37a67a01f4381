import { desktop, expect, logIn, test } from './walk.ts';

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

  await page.keyboard.press('Backspace');
  await expect(field).toHaveText('Hallo @');
  await expect(chosen).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(options).toHaveCount(0);

  await page.keyboard.type('Basti');
  await page.keyboard.press('Tab');
  await field.pressSequentially('auf in #Fli');
  await expect(chosen).toContainText('Flirt');
  await page.keyboard.press('Enter');
  await page.keyboard.press('Enter');
  await expect(field).toHaveText('');

  await page.keyboard.press('ArrowUp');
  await expect(chosen).toHaveText('Hallo @Basti auf in #Flirt ');
  await page.keyboard.press('Enter');
  await expect(field).toHaveText('Hallo @Basti auf in #Flirt ');
});
