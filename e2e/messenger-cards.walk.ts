/*
 * Works inside single conversations of the messenger: cards that can be answered, requests,
 * blocked partners and forwarded messages. Most tests let the service write a message first, then
 * log in as Anna, open the messenger and find the conversation by the nick in its row. The helpers
 * at the top look inside the messenger view, except for `back`, which searches the whole page.
 * Spontaneous activity is switched off before each test, so that the orders of the test decide
 * what appears.
 */
import type { Page } from '@playwright/test';
import { SendFriendRequestDocument } from '../src/connection/operations/profile.generated.ts';
import { IgnoreDocument } from '../src/connection/operations/user-data.generated.ts';
import { desktop, expect, logIn, test, view } from './walk.ts';

const messenger = (page: Page) => view(page, 'messenger');
const row = (page: Page, nick: string) => messenger(page).locator('.Mur-ConversationRow').filter({ hasText: nick });
const bubbles = (page: Page) => messenger(page).locator('.Mur-ChatBubbleRow');
const field = (page: Page) => messenger(page).getByRole('textbox', { name: 'Schreib was Nettes...' });
const button = (page: Page, name: string) => messenger(page).getByRole('button', { name, exact: true });

const back = (page: Page) => page.getByRole('button', { name: 'Zurück zur vorherigen Ansicht.' }).first();

/**
 * Opens a conversation from the list and waits until a button that begins with the nick shows up,
 * so that later steps don't act on the view before. The nick becomes part of a pattern as it is,
 * so it must not contain characters with a special meaning there.
 */
async function open(page: Page, nick: string) {
  await row(page, nick).first().click();
  await expect(
    messenger(page)
      .getByRole('button', { name: new RegExp(`^${nick}`) })
      .first(),
  ).toBeVisible();
}

test.use(desktop);
test.beforeEach(({ control }) => control.order('life', { answers: false, bustle: false }));

test('notices about a friend appear as cards, and can be answered with one press', async ({
  page,
  control,
  expectedErrors,
}) => {
  expectedErrors.push(/formatted text/i);
  // One notice of each kind. The second holds broken JSON on purpose: it causes the expected
  // error, and the cards around it must appear all the same.
  const notices = [
    { __typename: 'ConversationBirthdayMessageContent' },
    { __typename: 'ConversationPrivateSystemMessageContent', formattedText: '{"broken"' },
    { __typename: 'ConversationMentorAchievedMessageContent' },
    { __typename: 'ConversationMurvelTransferMessageContent', murvelAmount: 1250 },
    { __typename: 'ConversationNicknameChangeMessageContent', oldNick: 'Bastian' },
    { __typename: 'ConversationVisiblePhotoCommentMessageContent' },
  ] as const;
  // Written one after the other, since the order of the messages matters for the steps that look
  // at the last one.
  for (const content of notices) await control.order('write', { from: 'Basti', to: 'Anna', onlyFor: 'Anna', content });
  await logIn(page);
  await page.getByRole('button', { name: /^Messenger/ }).click();
  await open(page, 'Basti');
  for (const text of ['Basti hat heute Geburtstag!', 'Du bist jetzt Mentor von Basti.', 'Basti hat dich gemurvelt.']) {
    await expect(messenger(page).getByText(text)).toBeVisible();
  }
  await button(page, 'Gratulieren').click();
  await messenger(page).getByText('Schöner Name!').click();
  await expect(bubbles(page).last()).toHaveText(/Schöner Name!/);
  // More than one card can offer this button, so the last one is taken.
  await button(page, 'bedanken').last().click();
  await messenger(page).getByText('murveln').hover();
  await page.mouse.wheel(0, 500);
  // Scrolls with the mouse above the choices and then asks for the whole button, as a ratio of 1
  // doesn't accept a part that is cut off.
  await expect(button(page, 'Abbrechen')).toBeInViewport({ ratio: 1 });
  await messenger(page).getByText('murveln').click();
  await expect(
    messenger(page)
      .getByText(/^Du hast Basti 1\s*gesendet\.$/)
      .last(),
  ).toBeVisible();
});

test('a message request can be declined and restored', async ({ page, control }) => {
  await control.order('write', { from: 'Waldfee', to: 'Anna', text: 'Hallo, schöne Unbekannte!' });
  await logIn(page);
  await page.getByRole('button', { name: /^Messenger/ }).click();
  await open(page, 'Waldfee');
  await expect(messenger(page).getByText(/gemeinsame Freunde/)).toBeVisible();
  await button(page, 'Kein Interesse').click();
  // Declining takes the request out of the list, which is why the test has to look for it in the
  // archive.
  await expect(row(page, 'Waldfee')).toHaveCount(0);
  await messenger(page).locator('[data-test-id="messenger-overflow"]').click();
  await page.getByRole('menuitem', { name: 'Archivierte Gespräche' }).click();
  await open(page, 'Waldfee');
  const panel = messenger(page).getByText('Wir haben Waldfee aus deinen Anfragen entfernt.');
  await expect(panel).toBeVisible();
  await button(page, 'Rückgängig machen').click();
  await expect(panel).toHaveCount(0);
  // Leaves the archive. The row that is found afterwards belongs to the normal list again.
  await back(page).click();
  await expect(row(page, 'Waldfee')).toBeVisible();
});

test('a conversation that can’t be continued shows the reason instead of a text field', async ({ page }) => {
  await logIn(page);
  await page.getByRole('button', { name: /^Messenger/ }).click();
  await button(page, 'Neue Nachricht').click();
  // Four partners with whom Anna can't go on writing, each with the beginning or the whole of the
  // reason that is shown. A part is enough, since `getByText` looks for substrings.
  for (const [nick, text] of [
    ['Brummbär', 'Weitere Nachrichten von Brummbär werden ignoriert.'],
    ['Vollmond', 'Leider hat Vollmond das Gespräch beendet.'],
    ['Kuschelrocker', 'aktuell ist es dir nicht möglich, Kuschelrocker zu kontaktieren'],
    ['Unbekannt verzogen', 'Uns sind mögliche unangemessene Inhalte in diesem Gespräch aufgefallen.'],
  ] as const) {
    // `fill` replaces the nick of the round before, so the search can be used again without
    // clearing it.
    await page.getByPlaceholder('Kontakt suchen').fill(nick);
    await page.keyboard.press('Enter');
    await messenger(page).getByText(nick, { exact: true }).last().click();
    await expect(messenger(page).getByText(text)).toBeVisible();
    // Comes after the reason is visible. Before that, the field might be absent just because the
    // conversation is still loading.
    await expect(field(page)).toHaveCount(0);
  }
});

test('a conversation is archived only after its partner has been blocked', async ({ page, control }) => {
  await control.order('write', { from: 'Honigbiene', to: 'Anna', text: 'Kommst du zum Flohmarkt?' });
  await control.act('Anna', IgnoreDocument, { id: await control.idOf('Honigbiene') });
  await logIn(page);
  await page.getByRole('button', { name: /^Messenger/ }).click();
  await row(page, 'Honigbiene').click();
  // Refuses the first attempt to block. The conversation has to stay open with its button, so that
  // a second press can succeed.
  await control.order('fault', { operation: 'Block', refusal: true });
  await button(page, 'Für immer blockieren').click();
  await expect(page.getByText('Ups - da ist wohl etwas schief gelaufen.')).toBeVisible();
  await button(page, 'Für immer blockieren').click();
  await expect(page.getByText('Du hast Honigbiene blockiert.').first()).toBeVisible();
  await expect(row(page, 'Honigbiene')).toHaveCount(0);
  const archived = (await control.order('received', {})).filter(({ operation }) => operation === 'ArchiveConversation');
  // Two presses, but one archiving: if the refused attempt had archived the conversation as well,
  // there would be two requests here.
  expect(archived).toHaveLength(1);
});

test('a friend request can be accepted in the conversation, and a message forwarded to two members', async ({
  page,
  control,
}) => {
  await control.order('write', { from: 'Honigbiene', to: 'Anna', text: 'Kommst du zum Flohmarkt?' });
  await logIn(page);
  await page.getByRole('button', { name: /^Messenger/ }).click();
  await open(page, 'Honigbiene');
  // Sent while the conversation is open, so the card has to appear without loading it again.
  await control.act('Honigbiene', SendFriendRequestDocument, { userId: await control.idOf('Anna') });
  await button(page, 'BESTÄTIGEN').click();
  await expect(button(page, 'BESTÄTIGEN')).toBeDisabled(); // still in the page, below the celebration

  await bubbles(page).getByText('Kommst du zum Flohmarkt?').click({ button: 'right' });
  await page.getByRole('menuitem', { name: 'Weiterleiten' }).click();
  const dialog = page.getByRole('dialog', { name: 'Weiterleiten an...' });
  // The search text changes between the two members, so the first choice has to survive although
  // its row may no longer be listed.
  for (const nick of ['Tobi', 'Honigbiene']) {
    await dialog.getByPlaceholder('Kontakt suchen').fill(nick);
    await dialog.getByRole('switch', { name: nick, exact: true }).click();
  }
  await dialog.getByRole('button', { name: 'Weiterleiten' }).click();
  await expect(dialog).toBeHidden();
  for (const nick of ['Tobi', 'Honigbiene']) await expect(row(page, nick)).toContainText('Flohmarkt');
});
