import {
  NotifyProfileVisitedDocument,
  SendFriendRequestDocument,
} from '../src/connection/operations/profile.generated.ts';
import { desktop, entry, expect, logIn, lostConnection, test, view, waitForSubscription } from './walk.ts';

test.use(desktop);

test('an accepted friend request is celebrated once, and a request sent during an outage appears', async ({
  page,
  control,
  expectedErrors,
}) => {
  expectedErrors.push(lostConnection, /WebSocket/);
  const userId = await control.idOf('Anna');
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

test('the search finds contacts by their former nicks', async ({ page, control }) => {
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

test('a visitor is marked as new until the list was opened', async ({ page, control }) => {
  const userId = await control.idOf('Anna');
  await logIn(page);
  await waitForSubscription(control, 'profileVisitorsEvents');
  await control.act('Lavendel', NotifyProfileVisitedDocument, { userId });
  const visitors = view(page, 'profileVisitors');
  const visitorsEntry = entry(page, /^Besucher/);
  await visitorsEntry.click();
  await expect(visitors.getByText('NEU').first()).toBeVisible();
  await expect(visitors.getByText('Lavendel')).toBeVisible();
  await expect(visitorsEntry).toHaveText('Besucher');
  await visitors.getByRole('button', { name: /schließen$/i }).click();
  await visitorsEntry.click();
  await expect(visitors.getByText('Lavendel')).toBeVisible();
  await expect(visitors.getByText('NEU')).toHaveCount(0);
});

test('a match stays in the contacts if the service refuses to remove it', async ({ page, control }) => {
  await logIn(page);
  await page.goto('/contacts');
  const contacts = view(page, 'contacts');
  await contacts.getByRole('button', { name: 'Picora' }).click();
  const match = contacts.getByRole('region', { name: 'Picora' }).getByText('Nils', { exact: true });
  const remove = async () => {
    await match.click({ button: 'right' });
    await page.getByRole('menuitem', { name: 'Match entfernen' }).click();
  };
  await control.order('fault', { operation: 'removeMatch', refusal: true, times: 1 });
  await remove();
  await expect(page.getByText(/da ist wohl etwas schief gelaufen/)).toBeVisible();
  await expect(match).toBeVisible();
  await remove();
  await expect(match).toBeHidden();
});
