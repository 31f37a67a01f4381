/*
 * Plays Picora on a phone: voting by button and by swipe, matches, the daily limit, and what
 * happens when the server refuses or is slow. The helpers find the topmost card, and the address
 * of its picture tells the candidates apart. Several tests build on the order in which Anna gets
 * her candidates, where the second is the first to like her. A fault hits the next calls of its
 * operation, so it has to be ordered after the votes that should succeed and before the one it is
 * meant for.
 */
import type { Page } from '@playwright/test';
import { picoraStatusDocument, picoraVoteDocument } from '../src/connection/operations/picora.generated.ts';
import { SetPicoraEnabledDocument } from '../src/connection/operations/privacy.generated.ts';
import { putFinger, swipe } from './finger.ts';
import { atRest, chooseFiles, entry, expect, logIn, lostConnection, phone, photo, test, view } from './walk.ts';

test.use(phone);

const game = (page: Page) => view(page, 'picora');
/**
 * The cards lie in the document from bottom to top, so the last one is the card in play.
 */
const topCard = (page: Page) => game(page).locator('.PicoraCard').last();
/**
 * Reads the address once and doesn't wait for it to change. After a vote, first wait for a sign of
 * the new card, or use `toHaveAttribute`, which tries again.
 */
const picture = (page: Page) => topCard(page).locator('img').first().getAttribute('src');
/**
 * Needs `exact`, because "Gefällt mir" is also the beginning of "Gefällt mir nicht".
 */
const vote = (page: Page, name: 'Gefällt mir' | 'Gefällt mir nicht' | 'Letzte Stimme zurücknehmen') =>
  game(page).getByRole('button', { name, exact: true });

async function openGame(page: Page, nick = 'Anna') {
  await logIn(page, nick);
  await page.getByRole('button', { name: /^Picora/ }).click();
}

/** Votes for the first member, who doesn't like Anna. The second one does, so that the next vote makes a match. */
async function goToAdmirer(page: Page) {
  const first = await picture(page);
  await vote(page, 'Gefällt mir').click();
  // This text shows that the second card is on top, so the picture read next is no longer the
  // first one.
  await expect(topCard(page)).toContainText('möchte dich kennenlernen');
  expect(await picture(page)).not.toBe(first);
}

test('a vote for an admirer makes a match, which counts as seen after the first message', async ({ page }) => {
  await openGame(page);
  await expect(entry(page, /^Picora 1$/)).toBeVisible();
  await goToAdmirer(page);
  await swipe(topCard(page), 150);
  await expect(page.getByText('du hast ein Match!')).toBeVisible();
  // The number rises from 1 to 2 with the new match. It falls back to 1 once the first message is
  // sent, not when the conversation is opened.
  await expect(entry(page, /^Picora 2$/)).toBeVisible();
  await page.getByRole('button', { name: 'Schreiben' }).click();
  await expect(page.getByText('du hast ein Match!')).toBeHidden();
  const introduction = page.getByText('seid ein Picora-Match!');
  await expect(introduction).toBeVisible();

  await page.getByRole('textbox').click();
  await page.keyboard.type('Hallo!');
  await page.getByRole('button', { name: 'Senden', exact: true }).click();
  await expect(page.locator('.Mur-ChatBubbleRow').filter({ hasText: 'Hallo!' })).toBeVisible();
  await expect(entry(page, /^Picora 1$/)).toBeVisible();
  await expect(introduction).toBeHidden();
});

test('a rejected vote cancels the match and returns the card', async ({ page, control }) => {
  await openGame(page);
  await goToAdmirer(page);
  const admirer = await picture(page);
  // The delay leaves half a second in which the match is already shown, before the refusal takes
  // it back. With `times: 1` the fault is used up by that vote, so the second try below succeeds.
  await control.order('fault', { operation: 'picoraVote', refusal: true, delay: 500, times: 1 });
  await vote(page, 'Gefällt mir').click();
  await expect(page.getByText('du hast ein Match!')).toBeVisible();
  await expect(page.getByText('du hast ein Match!')).toBeHidden();
  await expect(topCard(page)).toBeInViewport({ ratio: 0.9 });
  // The card that came back has to be the admirer's, not the next one in the pile.
  expect(await picture(page)).toBe(admirer);
  await vote(page, 'Gefällt mir').click();
  await page.getByRole('button', { name: 'Weiterspielen' }).click();
  await expect(topCard(page).locator('img').first()).not.toHaveAttribute('src', admirer!);
});

test('a quick second swipe waits for the first vote, and a swipe upwards is no vote', async ({ page, control }) => {
  await openGame(page);
  const pictureOf = (place: number) => game(page).locator('.PicoraCard').nth(place).locator('img').first();
  // Places count from the bottom of three cards, so place 0 is the third candidate and place 2 the
  // first. All are read before a vote moves them.
  const [third, second, first] = await Promise.all([0, 1, 2].map(place => pictureOf(place).getAttribute('src')));
  // Measured once, so that a later flick starts at the same point even while a card is still
  // moving.
  const { x, y, width, height } = (await topCard(page).boundingBox())!;
  const flick = async (dx: number, dy: number) => {
    const finger = await putFinger(page, x + width / 2, y + height / 2);
    await finger.move(dx, dy);
    await finger.lift();
  };
  // Goes 20 pixels to the right but 200 upwards, so it must not count as a like.
  await flick(20, -200);
  await control.order('fault', { operation: 'picoraVote', delay: 1000, times: 1 });
  expect(await picture(page)).toBe(first);

  await flick(-150, 0);
  // 300 ms is well within the delay of 1000 ms, so the second swipe comes while the first vote is
  // still unanswered.
  await page.waitForTimeout(300);
  await flick(-150, 10);
  await expect(topCard(page).locator('img').first()).toHaveAttribute('src', third!);
  // Two votes in all: both swipes to the left were sent, and the flick upwards sent nothing.
  const votes = (await control.order('received', {})).filter(({ operation }) => operation === 'picoraVote');
  expect(votes).toHaveLength(2);
  expect(second).not.toBe(first);
});

test('a quick second press on a heart waits for the first vote, but not that of a double click', async ({
  page,
  control,
}) => {
  await openGame(page);
  const pictureOf = (place: number) => game(page).locator('.PicoraCard').nth(place).locator('img').first();
  const [third, second] = await Promise.all([0, 1].map(place => pictureOf(place).getAttribute('src')));
  const votes = async () =>
    (await control.order('received', {})).filter(({ operation }) => operation === 'picoraVote').length;
  // Covers two votes: the one from the double click and the first of the two presses further down.
  await control.order('fault', { operation: 'picoraVote', delay: 1000, times: 2 });
  await vote(page, 'Gefällt mir nicht').dblclick();
  await expect(topCard(page).locator('img').first()).toHaveAttribute('src', second!);
  // The second half of the double click is dropped, not saved up for the next card.
  expect(await votes()).toBe(1);

  await vote(page, 'Gefällt mir nicht').click();
  await page.waitForTimeout(300);
  await vote(page, 'Gefällt mir nicht').click();
  // One vote from the double click and two from the presses 300 ms apart make 3. The last is sent
  // only after the one before it is answered, hence the polling.
  await expect.poll(votes).toBe(3);
  await expect(topCard(page).locator('img').first()).not.toHaveAttribute('src', third!);
});

test('dragging the picture with the mouse isn’t a press', async ({ page }) => {
  await openGame(page);
  const shop = page.locator('iframe[src*="MurvelsPlusShopApp"]');
  const { x, y } = (await topCard(page).boundingBox())!;
  await page.mouse.move(x + 50, y + 50);
  await page.mouse.down();
  await page.mouse.move(x + 90, y + 50, { steps: 3 });
  await page.mouse.up();
  // Nothing on the page tells that a press was ignored, so the shop gets half a second in which it
  // could appear.
  await page.waitForTimeout(500);
  await expect(shop).toHaveCount(0);
  // A plain click at the point where the drag ended does open the shop, so it was the dragging
  // that prevented it.
  await page.mouse.click(x + 90, y + 50);
  await expect(shop).toBeVisible();
});

test('the game can be loaded again after it has failed', async ({ page }) => {
  await logIn(page);
  await expect(entry(page, /^Picora 1$/)).toBeVisible();
  let isRefusing = true;
  // The variable is read on each request, so setting it to false later lets the next try through
  // without removing the route. Other operations pass untouched, which keeps the rest of the app
  // working.
  await page.route('**/graphql', route =>
    isRefusing && route.request().postData()?.includes('"picoraStatus"')
      ? route.fulfill({ json: { errors: [{ message: 'closed' }] } })
      : route.fallback(),
  );
  // The game's data may already be loaded, so the page has to ask for it again with the route in
  // place.
  await page.reload();
  await page.getByRole('button', { name: /^Picora/ }).click();
  await expect(game(page).getByText('Das lässt sich gerade nicht anzeigen.')).toBeVisible();
  isRefusing = false;
  await game(page).getByRole('button', { name: 'Erneut versuchen' }).click();
  await expect(topCard(page)).toBeVisible();
});

test('Plus allows more votes after the daily limit, and taking back the last one', async ({ page, control }) => {
  // 24 votes are cast without the page, so that the single click below is the 25th and reaches the
  // limit.
  for (let votes = 0; votes < 24; votes++) {
    // A vote names its candidate, and the candidate changes with each vote, so it is asked for
    // anew in every round.
    const { picora } = await control.act('Anna', picoraStatusDocument, {});
    await control.act('Anna', picoraVoteDocument, { id: picora.status.currentCandidate!.id, vote: 'NO' });
  }
  await openGame(page);
  await vote(page, 'Gefällt mir nicht').click();
  await expect(game(page).getByText('Tageslimit erreicht')).toBeVisible();
  await game(page).getByRole('button', { name: 'Limit erhöhen' }).click();
  const shop = page.locator('iframe[src*="MurvelsPlusShopApp"]');
  await atRest(shop);
  await shop.contentFrame().getByRole('button', { name: 'Einen Monat schenken lassen' }).click();
  await expect(vote(page, 'Gefällt mir')).toBeVisible();

  const judged = await picture(page);
  await vote(page, 'Gefällt mir nicht').click();
  await expect(topCard(page).locator('img').first()).not.toHaveAttribute('src', judged!);
  await vote(page, 'Letzte Stimme zurücknehmen').click();
  await expect(topCard(page).locator('img').first()).toHaveAttribute('src', judged!);
  // Just one vote can be taken back: the button disappears after its use.
  await expect(vote(page, 'Letzte Stimme zurücknehmen')).toBeHidden();
});

test('a member without a profile picture can upload one and play', async ({ page, control }) => {
  // `openGame` presses the entry of the game, so the game has to be enabled for Clara first.
  await control.act('Clara', SetPicoraEnabledDocument, { enabled: true });
  await openGame(page, 'Clara');
  await expect(game(page).getByText('Du brauchst ein Profilbild')).toBeVisible();
  await chooseFiles(game(page).getByRole('button', { name: 'Profilbild hochladen' }), photo);
  await expect(topCard(page)).toBeVisible();
});

test('a match is marked as new once, and stays in the list if removing it fails', async ({ page, control }) => {
  await openGame(page);
  const openMatches = () => game(page).getByRole('button', { name: 'Deine Matches' }).click();
  await openMatches();
  await expect(game(page).getByText('NEU')).toHaveCount(1);
  // The pattern ends right after the name, so the number is gone as soon as the list has been
  // opened.
  await expect(entry(page, /^Picora$/)).toBeVisible();
  await game(page)
    .getByRole('button', { name: /^Zurück/ })
    .click();
  await openMatches();
  // Waits for the list to be filled. Otherwise the count of 0 on the next line could pass on an
  // empty view.
  await expect(game(page).getByText('Nils')).toBeVisible();
  await expect(game(page).getByText('NEU')).toHaveCount(0);

  const remove = async () => {
    await game(page).getByText('Nils').click({ button: 'right' });
    await page.getByRole('menuitem', { name: 'Match entfernen' }).click();
  };
  // Refuses the first removal only. Nils has to remain after it, and the second removal goes
  // through.
  await control.order('fault', { operation: 'removeMatch', refusal: true, times: 1 });
  await remove();
  await expect(page.getByText(/da ist wohl etwas schief gelaufen/)).toBeVisible();
  await expect(game(page).getByText('Nils')).toBeVisible();
  await remove();
  await expect(game(page).getByText('Nils')).toBeHidden();
});

test('a match and a happy hour that began during an outage appear afterwards', async ({
  page,
  control,
  expectedErrors,
}) => {
  // The outage makes the browser report errors, so they are announced before it begins.
  expectedErrors.push(/503/, /WebSocket connection/, lostConnection);
  await logIn(page);
  await expect(entry(page, /^Picora 1$/)).toBeVisible();
  // Both events below are ordered right after the outage of 1.5 seconds has begun. The client
  // can't be told of them as they happen and has to catch up once it is connected again.
  await control.order('outage', { duration: 1500 });
  await control.order('match', { nick: 'Anna', other: 'Ben' });
  await control.order('happyHour', { duration: 600_000 });
  await expect(entry(page, /^Picora 2$/)).toBeVisible();
  await expect(entry(page, /^Menü %$/), 'the happy hour').toBeVisible();
});

test('a conversation is left when its match is removed', async ({ page, control }) => {
  await logIn(page);
  await entry(page, /^Messenger/).click();
  const messenger = view(page, 'messenger');
  await messenger.locator('.Mur-ConversationRow').filter({ hasText: 'Tobi' }).first().click();
  const partner = page.getByRole('heading', { name: /^Tobi/ });
  await expect(partner).toBeVisible();
  // The match ends from the server's side, without a click by Anna, while its conversation is
  // open.
  await control.order('match', { nick: 'Anna', other: 'Tobi', isOver: true });
  await expect(partner).toBeHidden();
  // The messenger itself stays open and usable; only the conversation is left.
  await expect(messenger.getByRole('textbox')).toBeVisible();
});
