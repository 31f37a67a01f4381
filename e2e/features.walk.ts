/*
 * Checks that the navigation counts what other members do, and that a phone's address stands for
 * the view on screen. On the desktop, `control` acts as a second member while the page stays open,
 * so a counter has to change without a reload. On the phone, views are opened, closed and reloaded
 * by address.
 */
import {
  NotifyProfileVisitedDocument,
  SendFriendRequestDocument,
} from '../src/connection/operations/profile.generated.ts';
import { desktop, entry, expect, logIn, phone, test, view } from './walk.ts';

test('the navigation counts new visitors and friend requests', async ({ page, control }) => {
  await page.setViewportSize(desktop.viewport);
  await control.order('life', { bustle: false, answers: false });
  await logIn(page, 'Ben');
  await expect(entry(page, 'Besucher')).toHaveText('Besucher');
  // The counter follows the label without a space: Ben starts with one contact request, and
  // Clara's makes it `Kontakte2`.
  await expect(entry(page, 'Kontakte')).toHaveText('Kontakte1');

  const userId = await control.idOf('Ben');
  await control.act('Clara', NotifyProfileVisitedDocument, { userId });
  await expect(entry(page, 'Besucher')).toHaveText('Besucher1');
  await control.act('Clara', SendFriendRequestDocument, { userId });
  await expect(entry(page, 'Kontakte')).toHaveText('Kontakte2');
  await expect(entry(page, 'Messenger'), 'there is no new message').toHaveText('Messenger');
});

test.describe('on a phone', () => {
  test.use(phone);

  test('visitors and contacts can be opened by address, and closing them shows the menu', async ({ page }) => {
    await logIn(page);
    for (const [name, title] of [
      ['profileVisitors', 'Besucher'],
      ['contacts', 'Kontakte'],
    ] as const) {
      await page.goto(`/${name}`);
      await expect(view(page, name).getByText(title, { exact: true })).toBeVisible();
      await view(page, name)
        .getByRole('button', { name: /schließen$/i })
        .click();
      await expect(view(page, 'navigation')).toBeVisible();
    }
  });

  test('the address contains the open conversation until it is closed', async ({ page }) => {
    await logIn(page);
    await entry(page, 'Messenger').click();
    await view(page, 'messenger').getByText('Basti', { exact: true }).first().click();
    await expect(page).toHaveURL(/\/messenger\/.+/);
    const address = page.url();
    await page.reload();
    // The way back is offered only if the reload has opened the same conversation again.
    await view(page, 'messenger')
      .getByRole('button', { name: /^Zurück/ })
      .click();
    await expect(page).toHaveURL(/\/messenger$/);
    // Closing has to add a history entry instead of replacing one, otherwise going back would miss
    // the conversation.
    await page.goBack();
    await expect(page).toHaveURL(address);
  });
});
