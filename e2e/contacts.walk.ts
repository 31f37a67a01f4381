import type { Page } from '@playwright/test';
import type { ControlClient } from '../local-service/control-client.ts';
import {
  NotifyProfileVisitedDocument,
  SendFriendRequestDocument,
} from '../src/connection/operations/profile.generated.ts';
import { GetUserIdFromNickDocument } from '../src/connection/operations/user-data.generated.ts';
import { desktop, expect, logIn, lostConnection, test } from './walk.ts';

test.use(desktop);

const view = (page: Page, name: string) => page.locator(`[data-test-id="view-${name}"]`);

async function findAnna(control: ControlClient): Promise<string> {
  const answer = await control.act('Ben', GetUserIdFromNickDocument, { nick: 'Anna', accountForNickSwitch: false });
  return answer.user.userFromNick!.id;
}

test('friend requests are celebrated, and none is missed', async ({ page, control, expectedErrors }) => {
  expectedErrors.push(lostConnection, /WebSocket/);
  const userId = await findAnna(control);
  await control.order('life', { answers: false, bustle: false });
  await logIn(page);
  await page.goto('/contacts');
  const contacts = view(page, 'contacts');
  await expect(contacts.getByText('Erhaltene Anfragen (2)')).toBeVisible();
  await contacts.getByText('BESTÄTIGEN').first().click();
  const celebration = contacts.locator('.FriendRequestCard.accepted');
  await expect(celebration).toContainText('Auf eure Freundschaft!');

  await contacts.getByText('Freunde', { exact: true }).click();
  await contacts.getByText('Freundschaftsanfragen').click();
  await expect(contacts.getByText('Erhaltene Anfragen (1)')).toBeVisible();
  await expect(celebration).toHaveCount(0);

  await control.order('outage', { duration: 1500 });
  await control.act('Lavendel', SendFriendRequestDocument, { userId });
  await expect(contacts.getByText('Erhaltene Anfragen (2)')).toBeVisible({ timeout: 20_000 });
  await expect(contacts.getByText('Lavendel', { exact: true })).toBeVisible();
});

test('the search finds anybody by a nick of earlier days', async ({ page, control }) => {
  await control.order('member', { nick: 'Waldfee', change: { aliasNicks: ['Elfenkind'] } });
  await logIn(page);
  await page.goto('/contacts');
  const search = view(page, 'contacts').getByPlaceholder('Kontakt suchen');
  await search.fill('anna');
  await expect(view(page, 'contacts').getByText('Kein Mitglied gefunden.')).toBeVisible();
  await search.fill('elfenkind');
  await expect(view(page, 'contacts').getByText('Waldfee', { exact: true })).toBeVisible();
  await search.press('Enter');
  await expect(page.getByRole('region', { name: 'Waldfee' })).toBeVisible();
});

test('a visitor is new until the list was seen', async ({ page, control }) => {
  const userId = await findAnna(control);
  await logIn(page);
  await control.act('Lavendel', NotifyProfileVisitedDocument, { userId });
  const visitors = view(page, 'profileVisitors');
  const entry = page.getByRole('navigation').getByRole('button', { name: /^Besucher/ });
  await entry.click();
  await expect(visitors.getByText('NEU').first()).toBeVisible();
  await expect(visitors.getByText('Lavendel')).toBeVisible();
  await expect(entry).toHaveText('Besucher');
  await visitors.getByRole('button', { name: /schließen$/i }).click();
  await entry.click();
  await expect(visitors.getByText('Lavendel')).toBeVisible();
  await expect(visitors.getByText('NEU')).toHaveCount(0);
});
