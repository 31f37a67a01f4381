import type { Page } from '@playwright/test';
import { putFinger } from './finger.ts';
import { desktop, expect, lines, logIn, phone, test, view } from './walk.ts';

const menu = (page: Page) => page.getByRole('dialog');
const field = (page: Page) => menu(page).getByRole('textbox');

async function enter(page: Page) {
  await logIn(page);
  await expect(lines(page).first()).toBeVisible();
}

test.describe('on a wide window', () => {
  test.use(desktop);

  test('an action from the menu for a member appears in the channel', async ({ page, control }) => {
    await enter(page);
    await control.order('say', { nick: 'Bergziege', channel: 'Lagerfeuer', text: 'Wer mag kuscheln?' });
    await lines(page).last().getByText('Bergziege').click();
    await expect(menu(page)).toContainText('MACH WAS MIT BERGZIEGE');
    await menu(page).getByRole('button', { name: 'Kuschel' }).click();
    await expect(menu(page)).toHaveCount(0);
    await expect(lines(page).last()).toContainText('Anna kuschelt sich an Bergziege');

    // The member's own nick opens their profile instead of a menu.
    await page.getByRole('textbox').last().fill('Schön');
    await page.keyboard.press('Enter');
    await lines(page).last().getByText('Anna').click();
    await expect(page).toHaveURL(/profile/);
  });

  test('a rejected private message returns to its field', async ({ page, control }) => {
    await enter(page);
    await control.order('say', { nick: 'Bergziege', channel: 'Lagerfeuer', text: 'Bin da' });
    await lines(page).last().getByText('Bergziege').click();
    await control.order('fault', { operation: 'MessengerSendMessage', refusal: true, times: 1 });
    await field(page).click();
    await page.keyboard.type('Bringst du Holz mit?');
    await page.keyboard.press('Enter');
    await expect(page.getByText('Ups - da ist wohl etwas schief gelaufen.')).toBeVisible();
    await expect(field(page)).toHaveText('Bringst du Holz mit?');
    await menu(page).getByRole('button', { name: 'Senden' }).click();
    await expect(field(page)).toBeEmpty();
    await menu(page).getByRole('button', { name: 'Anschreiben' }).click();
    const conversation = view(page, 'messenger'); // the channel may show the message as well
    await expect(conversation.getByText('Bringst du Holz mit?')).toHaveCount(1);
  });
});

test.describe('on a phone', () => {
  test.use(phone);

  test('the menu closes when it is dragged down, and an action also closes the nick list', async ({ page }) => {
    await enter(page);
    await page.getByRole('button', { name: /^Nickliste öffnen/ }).click();
    const openMenu = async () => {
      await page.getByText('Elbkind').last().click();
      await expect(menu(page).getByRole('button', { name: 'Kitzel' })).toBeInViewport();
    };
    await openMenu();
    const pull = async (distance: number) => {
      const finger = await putFinger(page, 195, 330);
      await finger.move(0, distance);
      await finger.lift();
    };
    await pull(120);
    await expect(menu(page).getByRole('button', { name: 'Kitzel' })).toBeInViewport();
    await pull(260);
    await expect(menu(page)).toHaveCount(0);

    await openMenu();
    await menu(page).getByRole('button', { name: 'Kitzel' }).click();
    await expect(lines(page).last()).toContainText('Elbkind');
    await expect(lines(page).last()).toBeInViewport();
    await expect(page.getByText('Nickliste')).toHaveCount(0);
  });
});
