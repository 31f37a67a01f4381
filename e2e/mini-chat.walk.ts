/*
 * Checks on a phone that Anna can answer from a small chat above the channel. Notifications open
 * it, tabs switch between its conversations, and a command brings it back after closing.
 */
import type { Page } from '@playwright/test';
import { expect, logIn, miniChat, phone, test, waitForSubscription } from './walk.ts';

const bubble = (page: Page, text: string) => miniChat(page).locator('.Mur-ChatBubbleRow').filter({ hasText: text });
const head = (page: Page, nick: string) => miniChat(page).getByRole('tab', { name: nick });

async function say(page: Page, text: string) {
  // The channel has a text field too. The last one belongs to the small chat while it is open, and
  // otherwise to the channel, which is how the command below gets there.
  await page.getByRole('textbox').last().click();
  await page.keyboard.type(text);
  await page.getByRole('button', { name: 'Senden', exact: true }).last().click();
}

test.use(phone);

test('messages can be answered without leaving the channel', async ({ page, control }) => {
  await control.order('life', { answers: false, bustle: false });
  await logIn(page);
  // A message written before the subscription stands might not raise a notification.
  await waitForSubscription(control, 'MessengerSubscription');
  await control.order('write', { from: 'Lotte', to: 'Anna', text: 'Hast du kurz Zeit?' });
  await page.locator('.Mur-NotificationCard').click();
  await expect(bubble(page, 'Hast du kurz Zeit?')).toBeVisible();
  await say(page, 'Ja, gleich');
  await expect(bubble(page, 'Ja, gleich')).toBeVisible();

  await control.order('write', { from: 'Tobi', to: 'Anna', text: 'Und ich?' });
  await page.locator('.Mur-NotificationCard').click();
  await expect(bubble(page, 'Und ich?')).toBeVisible();
  // The second card switches to Tobi, so Lotte's messages must be gone until her tab is chosen.
  await expect(bubble(page, 'Ja, gleich')).toHaveCount(0);
  await head(page, 'Lotte').click();
  await expect(bubble(page, 'Ja, gleich')).toBeVisible();

  // Clicks beside the chat, which closes it.
  await page.mouse.click(195, 760);
  await expect(miniChat(page)).toHaveCount(0);
  await say(page, '/pp Lotte');
  await expect(bubble(page, 'Ja, gleich')).toBeVisible();
});
