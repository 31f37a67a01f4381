import type { Page } from '@playwright/test';
import {
  NotifyProfileVisitedDocument,
  SendFriendRequestDocument,
} from '../src/connection/operations/profile.generated.ts';
import { GetUserIdFromNickDocument } from '../src/connection/operations/user-data.generated.ts';
import { desktop, expect, logIn, phone, test } from './walk.ts';

const entry = (page: Page, name: string) =>
  page.getByRole('navigation', { name: 'Navigation' }).getByRole('button', { name: new RegExp(`^${name}`) });
const view = (page: Page, name: string) => page.locator(`[data-test-id="view-${name}"]`);

test('the bar follows what others do', async ({ page, control }) => {
  await page.setViewportSize(desktop.viewport);
  await control.order('life', { bustle: false, answers: false });
  await logIn(page, 'Ben');
  await expect(entry(page, 'Besucher')).toHaveText('Besucher');
  await expect(entry(page, 'Kontakte')).toHaveText('Kontakte1');

  const { user } = await control.act('Clara', GetUserIdFromNickDocument, { nick: 'Ben', accountForNickSwitch: false });
  const userId = user.userFromNick!.id;
  await control.act('Clara', NotifyProfileVisitedDocument, { userId });
  await expect(entry(page, 'Besucher')).toHaveText('Besucher1');
  await control.act('Clara', SendFriendRequestDocument, { userId });
  await expect(entry(page, 'Kontakte')).toHaveText('Kontakte2');
  await expect(entry(page, 'Messenger'), 'she hasn’t written yet').toHaveText('Messenger');
});

test.describe('on a phone', () => {
  test.use(phone);

  test('what the menu leads to opens by its address, and leads back', async ({ page }) => {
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

  test('a conversation is part of the address until the member leaves it', async ({ page }) => {
    await logIn(page);
    await entry(page, 'Messenger').click();
    await view(page, 'messenger').getByText('Basti', { exact: true }).first().click();
    await expect(page).toHaveURL(/\/messenger\/.+/);
    const address = page.url();
    await page.reload();
    await view(page, 'messenger')
      .getByRole('button', { name: /^Zurück/ })
      .click();
    await expect(page).toHaveURL(/\/messenger$/);
    await page.goBack();
    await expect(page).toHaveURL(address);
  });
});
