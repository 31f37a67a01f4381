/*
 * Tests the list of conversations: swipes and menus, filters, the order of rows, and above all
 * that rows don't jump while something arrives. On a phone the list and a conversation take turns;
 * in a wide window they stand side by side, which some tests use by looking at both. Places are
 * measured with bounding boxes before and after an event, so the list must have come to rest
 * before the first measurement. Automatic talk is switched off before each test, as a message
 * nobody ordered would move the rows.
 */
import type { Page } from '@playwright/test';
import { SendFriendRequestDocument } from '../src/connection/operations/profile.generated.ts';
import { Deferred } from '../src/core/foundation/deferred.ts';
import { randomFrom } from '../src/testing/random-from.ts';
import { swipe } from './finger.ts';
import { atRest, desktop, expect, logIn, phone, test, view } from './walk.ts';

const messenger = (page: Page) => view(page, 'messenger');
const rows = (page: Page) => messenger(page).locator('.Mur-ConversationRow');
const row = (page: Page, nick: string) => rows(page).filter({ hasText: nick });
const back = (page: Page) => page.getByRole('button', { name: 'Zurück zur vorherigen Ansicht.' });
const item = (page: Page, name: string) => page.getByRole('menuitem', { name });

test.beforeEach(({ control }) => control.order('life', { answers: false, bustle: false }));

test.describe('on a phone', () => {
  test.use(phone);

  test('a swipe archives a conversation, which returns if that fails', async ({ page, control, expectedErrors }) => {
    expectedErrors.push(/503/);
    await logIn(page);
    await page.getByRole('button', { name: /^Messenger/ }).click();
    // Fails once, so the first round of the loop sees the row come back and the second one
    // archives it.
    await control.order('fault', { operation: 'ArchiveConversation', status: 503, times: 1 });
    for (const comesBack of [true, false]) {
      await swipe(row(page, 'Basti'), -230);
      await page.getByRole('button', { name: 'Archivieren' }).click();
      // In the second round the archiving succeeds, so there is no alert to wait for.
      if (!comesBack) continue;
      await expect(page.getByRole('alert')).toBeVisible();
      // The row slides back to the left edge. It has to arrive there before the next swipe, and
      // polling also covers the moment when it has no box, which gives `undefined`.
      await expect.poll(async () => (await row(page, 'Basti').boundingBox())?.x).toBe(0);
    }
    await expect(row(page, 'Basti')).toHaveCount(0);

    await messenger(page).locator('[data-test-id="messenger-overflow"]').click();
    await item(page, 'Archivierte Gespräche').click();
    // The opposite sign swipes the other way, where the archive offers to restore the
    // conversation.
    await swipe(row(page, 'Basti'), 150);
    await page.getByRole('button', { name: 'Wiederherstellen' }).click();
    await expect(page.getByText('Das Gespräch wurde wiederhergestellt.')).toBeVisible();
    await back(page).click();
    await expect(row(page, 'Basti')).toBeVisible();
  });

  test('visitors that load late don’t move the conversations, and are shown the next time', async ({ page }) => {
    // Holds back the query for the visitors until the list is at rest and measured.
    const listed = new Deferred();
    await page.route('**/graphql', async route => {
      if (route.request().postData()?.includes('profileVisitors')) await listed.promise;
      // `fallback` hands the request on to other handlers, if there are any, and otherwise to the
      // network.
      return route.fallback();
    });
    // Waits from before the login but is awaited later, so the answer can't be missed.
    const answer = page.waitForResponse(
      response => response.request().postData()?.includes('profileVisitors') ?? false,
    );
    await logIn(page);
    const open = page.getByRole('button', { name: /^Messenger/ });
    await open.click();
    await atRest(row(page, 'Basti'));
    const before = await row(page, 'Basti').boundingBox();
    const visitors = messenger(page).getByText('Neueste Profilbesucher');
    listed.resolve();
    await answer;
    // Nothing visible marks the end of this wait: the test expects that nothing happens, so it
    // gives the page time to do it wrong.
    await page.waitForTimeout(300);
    expect(await row(page, 'Basti').boundingBox()).toEqual(before);
    await expect(visitors).toHaveCount(0);
    await page.getByRole('button', { name: 'Lagerfeuer' }).first().click();
    // The second visit may show the visitors at once, because now their answer is there before the
    // list is.
    await open.click();
    await expect(visitors).toBeVisible();
  });

  test('a smiley in the second line of a preview is whole', async ({ page, control }) => {
    const text = 'Kommst du heute Abend auch noch vorbei, wir kochen zusammen :freu:';
    await control.order('write', { from: 'Ben', to: 'Anna', text });
    await logIn(page);
    await page.getByRole('button', { name: /^Messenger/ }).click();
    const smiley = row(page, 'Ben').getByRole('img', { name: 'Smiley' });
    // The message is long enough to put the smiley at the end of the preview. A ratio of 1 fails
    // if the row cuts off any part of it.
    await expect(smiley).toBeInViewport({ ratio: 1 });
  });

  test('a suggested greeting is sent once, even after a double click', async ({ page, control }) => {
    // The delay keeps the message in the state of sending long enough to measure it. Two times, so
    // that a second message sent by mistake would be delayed too.
    await control.order('fault', { operation: 'MessengerSendMessage', delay: 1500, times: 2 });
    await logIn(page);
    await page.getByRole('button', { name: /^Messenger/ }).click();
    await page.getByRole('button', { name: 'Neue Nachricht' }).click();
    await page.getByPlaceholder('Kontakt suchen').fill('Waldfee');
    await page.keyboard.press('Enter');
    await messenger(page).getByText('Waldfee').last().click();
    const suggestion = messenger(page).getByRole('button', { name: 'Hey, wie geht’s dir?', exact: true });
    await suggestion.dblclick();
    const greeting = messenger(page).locator('.Mur-ChatBubbleRow');
    // An expectation with a single text accepts just one element, so a second bubble would fail
    // here.
    await expect(greeting).toHaveText(/Hey, wie geht’s dir\?/);
    await atRest(greeting);
    const whileSending = await greeting.boundingBox();
    await expect(messenger(page).getByText('Noch keine Antwort von Waldfee!')).toBeVisible();
    // The note about the missing answer appears after the first measurement and must not push the
    // greeting up or down.
    expect((await greeting.boundingBox())!.y, 'the place of the greeting').toBe(whileSending!.y);
    await expect(suggestion).toHaveCount(0);
    await back(page).last().click();
    await expect(rows(page).first()).toContainText('Waldfee');
  });
});

test.describe('on a wide window', () => {
  test.use(desktop);

  test('the list shows the latest message while the browser translates the page', async ({ page, control }) => {
    // Imitates a browser's translator, which swaps text nodes for `font` elements. The nodes that
    // the program remembers are then no longer in the page, and an update written to them would
    // stay invisible.
    await page.addInitScript(() => {
      const translate = () => {
        const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
        // Collects the nodes before replacing any, since the walker would lose its way in a tree
        // that changes under it.
        const found: Node[] = [];
        while (texts.nextNode()) found.push(texts.currentNode);
        for (const text of found as Text[]) {
          // Text inside a `font` element is already done. Without this check each replacement
          // would trigger the observer again, without end.
          if (text.parentElement!.closest('font, style, script, [contenteditable]')) continue;
          const translation = document.createElement('font');
          translation.textContent = text.data;
          text.replaceWith(translation);
        }
      };
      const watch = () => new MutationObserver(translate).observe(document.body, { childList: true, subtree: true });
      // Runs in the main page but not in frames, and waits for the document because
      // `document.body` doesn't exist earlier.
      if (self === top) addEventListener('DOMContentLoaded', watch);
    });
    await logIn(page);
    await page.getByRole('button', { name: /^Messenger/ }).click();
    const basti = row(page, 'Basti');
    await expect(basti).toBeVisible();
    // The first message shows that the row is updated at all, the second that it replaces the text
    // instead of adding to it.
    for (const text of ['Der Teig geht schon', 'Kommst du?']) {
      await control.order('write', { from: 'Basti', to: 'Anna', text });
      await expect(basti).toContainText(text);
    }
    await expect(basti).not.toContainText('Der Teig');
  });

  test('the list can be limited to unread conversations', async ({ page, control }) => {
    await logIn(page);
    await page.getByRole('button', { name: /^Messenger/ }).click();
    await expect(row(page, 'Elbkind')).toBeVisible();
    const choose = async (name: string) => {
      await messenger(page).locator('[data-test-id="messenger-overflow"]').click();
      await item(page, name).click();
    };
    await choose('Nur ungelesene Nachrichten');
    await expect(row(page, 'Tobi')).toHaveCount(0);
    await row(page, 'Elbkind').click({ button: 'right' });
    await item(page, 'Als gelesen markieren').click();
    await expect(row(page, 'Elbkind')).toHaveCount(0);
    // A friend request also brings a conversation back into the filtered list, without any new
    // message.
    await control.act('Tobi', SendFriendRequestDocument, { userId: await control.idOf('Anna') });
    await expect(row(page, 'Tobi')).toBeVisible();
    await control.order('write', { from: 'Tobi', to: 'Anna', text: 'Bist du da?' });
    await expect(rows(page).first()).toContainText('Bist du da?');
    await choose('Alles als gelesen markieren');
    await expect(messenger(page).getByText('Keine ungelesenen Nachrichten.')).toBeVisible();
    // The exact name leaves no room for a counter after it.
    await expect(page.getByRole('button', { name: 'Messenger', exact: true })).toBeVisible();
  });

  test('only the row below the mouse shows its menu button, also after new messages have moved the rows', async ({
    page,
    control,
  }) => {
    await logIn(page);
    await page.getByRole('button', { name: /^Messenger/ }).click();
    const menuButton = { name: 'Menü' };
    // The locator means the third row, whichever conversation is there at the time, and not the
    // element that was hovered first.
    const hovered = rows(page).nth(2);
    await hovered.hover();
    const nick = await hovered.locator('.Mur-Text').first().innerText();
    // The first message comes from the hovered conversation itself, which moves to the top and
    // leaves another row below the resting mouse. The other two shift the rows again.
    for (const from of [nick, 'Lotte', 'Tobi']) {
      await control.order('write', { from, to: 'Anna', text: 'Bist du da?' });
      await expect(rows(page).first()).toContainText(from);
      await expect(hovered.getByRole('button', menuButton)).toBeVisible();
      await expect(rows(page).getByRole('button', menuButton)).toHaveCount(1);
    }
  });

  test('the rows stay in place while messages arrive from further below', async ({ page, control }) => {
    const nicks = await control.order('archive', { nick: 'Anna', conversations: 60, messages: 1, days: 90 });
    await logIn(page);
    await page.getByRole('button', { name: /^Messenger/ }).click();
    await expect(rows(page).first()).toBeVisible();
    const list = messenger(page).locator('.Mur-ListScroller');
    // Returns the nick and the top edge of the rows in view. Edges are rounded, and rows that
    // reach into the view by no more than a pixel are left out, so that fractions of a pixel don't
    // count as movement. With a view from 100 to 700, a row that ends at 101 is out and one that
    // starts at 698 is in.
    const findPlaces = () =>
      list.evaluate(element => {
        const view = element.getBoundingClientRect();
        const seen = Array.from(element.querySelectorAll<HTMLElement>('.Mur-ConversationRow'), row => {
          const { top, bottom } = row.getBoundingClientRect();
          const nick = row.querySelector<HTMLElement>('.Mur-Text')!.textContent;
          return { nick, top: Math.round(top), isVisible: bottom > view.top + 1 && top < view.bottom - 1 };
        });
        return Object.fromEntries(seen.filter(row => row.isVisible).map(({ nick, top }) => [nick, top]));
      });

    const random = randomFrom(1);
    // Rounds 3 and 7 scroll to 100,000, which the browser limits to the end of the list. The
    // others start at 300 or more, so that the top, where new messages put their rows, is out of
    // view.
    for (let round = 0; round < 8; round++) {
      // Now and then at the end of what is loaded.
      await list.evaluate((element, top) => element.scrollTo(0, top), round % 4 === 3 ? 100_000 : 300 + random(1500));
      await page.waitForTimeout(300);
      const before = await findPlaces();
      // A sender in view would rightly leave its place and move up, so only conversations that
      // can't be seen may write.
      const others = nicks.filter(nick => !(nick in before));
      // At least one message per round. A nick can be drawn more than once.
      const senders = Array.from({ length: 1 + random(6) }, () => others[random(others.length)]!);
      for (const from of senders) await control.order('write', { from, to: 'Anna', text: `Runde ${round}` });
      await page.waitForTimeout(300);
      expect(await findPlaces(), `round ${round}, ${senders.length} messages`).toEqual(before);
    }
  });

  test('more conversations are loaded if the first ones don’t fill the window', async ({ page, control }) => {
    await control.order('archive', { nick: 'Anna', conversations: 60, messages: 1, days: 900 });
    await page.setViewportSize({ width: 1400, height: 2600 });
    await logIn(page);
    await page.getByRole('button', { name: /^Messenger/ }).click();
    // The 23rd row must appear without any scrolling, because a list that doesn't fill the tall
    // window can't be scrolled to ask for more.
    await expect(rows(page).nth(22)).toBeVisible();
  });

  test('a starred message opens at its place in a long conversation', async ({ page, control }) => {
    // Puts 120 newer messages below the starred one, so it isn't in view when the conversation
    // simply opens at its end.
    await control.order('write', { from: 'Mirabelle', to: 'Anna', text: 'Danach', times: 120 });
    await logIn(page);
    await page.getByRole('button', { name: /^Messenger/ }).click();
    await messenger(page).locator('[data-test-id="messenger-overflow"]').click();
    await item(page, 'Markierte Nachrichten').click();
    const starred = messenger(page).locator('.Mur-MessageRow').filter({ hasText: 'doppelt so viel Zimt' });
    await starred.click();
    // The same text now stands in two places: first in the list of starred messages, then in the
    // conversation beside it. From here on `last` means the one in the conversation.
    await expect(starred).toHaveCount(2);
    await expect(starred.last()).toBeInViewport();

    await messenger(page).getByText('Nach unten springen').click();
    await expect(starred.last()).not.toBeInViewport();
    // The conversation is already open at this point, so a second press on the same entry has to
    // scroll to the message once more.
    await starred.first().click();
    await expect(starred.last()).toBeInViewport();
  });
});
