/*
 * Drives the messenger in a real browser as the member Anna and checks what she sees while
 * messages are sent, lost, received and read. A test typically bends the service through
 * `control.order`, logs in, opens a conversation, and then lets retrying expectations wait for the
 * result. Faults are ordered just before the action they should hit, and conditions for loading
 * before `logIn`. The small locator helpers are evaluated anew at each use, so they follow a list
 * that is still changing. Wide windows and phones have separate groups, because the way to a
 * conversation and the gestures differ.
 */
import type { Page } from '@playwright/test';
import { swipe } from './finger.ts';
import {
  atRest,
  chooseFiles,
  desktop,
  entry,
  expect,
  landing,
  logIn,
  lostConnection,
  phone,
  photo,
  submitLogin,
  test,
  view,
  waitForSubscription,
} from './walk.ts';

const messenger = (page: Page) => view(page, 'messenger');
/**
 * `hasText` matches anywhere in the row, so another conversation whose preview mentions the nick
 * would match as well; `first()` keeps the locator down to one element.
 */
const row = (page: Page, nick: string) =>
  messenger(page).locator('.Mur-ConversationRow').filter({ hasText: nick }).first();
const field = (page: Page) => messenger(page).getByRole('textbox');
const bubbles = (page: Page) => messenger(page).locator('.Mur-ChatBubbleRow');
/**
 * Matches a part of the text, ignoring case. An answer that quotes a message therefore matches the
 * quoted text too.
 */
const bubble = (page: Page, text: string) => bubbles(page).filter({ hasText: text });

/**
 * `isVisible` replies at once without waiting, so this works both from elsewhere and with the
 * messenger already showing. It returns once a message is rendered, so callers can use the last
 * bubble straight away.
 */
async function open(page: Page, nick: string) {
  if (!(await messenger(page).isVisible())) await entry(page, /^Messenger/).click();
  await row(page, nick).click();
  await expect(field(page)).toBeVisible();
  await expect(bubbles(page).last()).toBeVisible();
}

/**
 * The keyboard types into whatever has the focus, hence the click first. It doesn't wait for the
 * message to be sent.
 */
async function write(page: Page, text: string) {
  await field(page).click();
  await page.keyboard.type(text);
  await page.keyboard.press('Enter');
}

/** Sends a picture. `as` is "Normal", or the time for which it can be seen, such as "3s". */
async function sendPicture(page: Page, as: string) {
  await chooseFiles(messenger(page).getByRole('button', { name: 'Bild senden' }), photo);
  await page.getByRole('button', { name: as }).click();
}

test.describe('on a wide window', () => {
  test.use(desktop);

  test('a message appears at once while it is being sent', async ({ page, control }) => {
    // The delay keeps the message pending for 1.5 seconds, long enough to see its progress bar.
    // `times: 1` leaves later messages alone.
    await control.order('fault', { operation: 'MessengerSendMessage', delay: 1500, times: 1 });
    await logIn(page);
    await open(page, 'Tobi');
    await write(page, 'Na, wie war das Konzert?');
    const own = bubble(page, 'Na, wie war das Konzert?');
    await expect(own.getByRole('progressbar')).toBeVisible();
    await expect(own.getByRole('progressbar')).toBeHidden();
    await expect(messenger(page).getByText(/tippt/i)).toBeVisible();
    // Once Tobi's reply has come in, the last bubble is no longer Anna's. Her own message must
    // still be there exactly once, although it reaches the client both as the answer to sending
    // and as an event.
    await expect(bubbles(page).last()).not.toContainText('Konzert');
    await expect(own).toHaveCount(1);
    await expect(messenger(page).locator('.Mur-ConversationRow').first()).toContainText('Tobi');
  });

  test('a failed message can be sent again without being repeated, and a rejected text returns to the field', async ({
    page,
    control,
    expectedErrors,
  }) => {
    expectedErrors.push(/503/, /WebSocket connection/, lostConnection);
    // Without replies from the others, the bubbles checked below are the ones this test causes.
    await control.order('life', { answers: false, bustle: false });
    await logIn(page);
    await open(page, 'Tobi');

    // The fault is used up by the first attempt, so the click on retry meets a working service.
    await control.order('fault', { operation: 'MessengerSendMessage', status: 503, times: 1 });
    await write(page, 'Bist du noch da?');
    const retry = messenger(page).getByText('erneut versuchen.');
    await expect(messenger(page).getByText('Konnte nicht gesendet werden,')).toBeVisible();
    await retry.click();
    await expect(retry).toBeHidden();
    await expect(bubble(page, 'Bist du noch da?').getByRole('progressbar')).toBeHidden();

    // The message is sent, but both the answer and the event are lost.
    await control.order('fault', { operation: 'MessengerSendMessage', hangUp: 'afterwards', times: 1 });
    // With the sockets refused for three seconds, the event can't tell the client that the message
    // has arrived.
    await control.order('sockets', { drop: true, refuse: 3000 });
    await write(page, 'Hallo?');
    await expect(bubble(page, 'Hallo?').getByRole('progressbar')).toBeHidden();
    await expect(retry).toBeHidden();
    // A list of patterns demands exactly that many bubbles in that order. If "Hallo?" were stored
    // twice by a repeated attempt, there would be three bubbles and this would fail.
    await expect(bubbles(page).filter({ hasText: /Bist du noch da|Hallo/ })).toHaveText([/Bist du noch da/, /Hallo/]);

    // This time the service answers properly but declines the message. Unlike the 503 above, that
    // leaves no failed bubble behind: the text goes back to the field.
    await control.order('fault', {
      operation: 'MessengerSendMessage',
      refusal: { error: { type: 'POSTBOX_IS_FULL', filterReason: null } },
      times: 1,
    });
    await field(page).click();
    await page.keyboard.type('Sag es auch @Bast');
    await page.getByRole('option', { name: 'Basti' }).click();
    await page.keyboard.press('Enter');
    await expect(page.getByRole('alert')).toBeVisible();
    await expect(field(page)).toContainText('Sag es auch @Basti');
    await expect(bubble(page, 'Sag es auch')).toHaveCount(0);
    // Nothing is typed again: Enter sends the restored draft as it is, and the single refusal has
    // been spent.
    await page.keyboard.press('Enter');
    await expect(bubble(page, 'Sag es auch @Basti')).toHaveCount(1);
    await expect(field(page)).toBeEmpty();
  });

  test('a message whose event is invalid is fetched, and counts as read', async ({ page, control }) => {
    // Has to be set up before the login, since only sockets opened afterwards are routed. A
    // handler for the server's messages replaces the automatic forwarding, so each one must be
    // passed on by hand; the page's own messages still go through by themselves.
    await page.routeWebSocket(/./, socket => {
      const server = socket.connectToServer();
      server.onMessage(message => {
        const isBroken = String(message).includes('Hörst du mich?');
        // Renaming the key keeps the message readable as JSON but takes the sender away from it.
        socket.send(isBroken ? String(message).replaceAll('"sender":', '"nobody":') : message);
      });
    });
    await control.order('life', { answers: false, bustle: false });
    await logIn(page);
    await open(page, 'Tobi');
    // Were the message written before the subscription stands, it could arrive with the first load
    // and the broken event would go untested.
    await waitForSubscription(control, 'MessengerSubscription');
    await control.order('write', { from: 'Tobi', to: 'Anna', text: 'Hörst du mich?' });
    await expect(bubbles(page).last()).toContainText('Hörst du mich?');
    // The pattern ends right after the time, which directly follows the text. A count of unread
    // messages in between or behind would make it fail.
    await expect(row(page, 'Tobi')).toHaveText(/Hörst du mich\?jetzt$/);
  });

  test('times grow old in an open conversation, also while the device sleeps', async ({ page, control }) => {
    // Starting at noon keeps the two minutes below within the same day, whenever the test runs. At
    // 15:00, for example, the service's offset is -10,800,000 ms, which is three hours back.
    const noon = new Date().setHours(12, 0, 0, 0);
    await control.order('clock', { offset: noon - Date.now() });
    await control.order('write', { from: 'Tobi', to: 'Anna', text: 'Bis später!' });
    await control.order('member', { nick: 'Tobi', change: { isOnline: false, lastOnlineTime: String(noon) } });
    // The page's clock is replaced before the page loads, so that its timers are controlled from
    // the beginning. It starts at the same noon as the service's clock.
    await page.clock.install({ time: noon });
    await logIn(page);
    await open(page, 'Tobi');
    const lastOnline = messenger(page).getByText('Zuletzt online');
    const day = messenger(page)
      .getByText(/^(HEUTE|GESTERN)$/)
      .last();
    await expect(lastOnline).toHaveText('Zuletzt online jetzt');
    // Fires the timers that fall due within these two minutes, without really waiting for them.
    await page.clock.runFor(120_000);
    await expect(lastOnline).toHaveText('Zuletzt online vor 2 Minuten');
    await expect(row(page, 'Tobi')).toContainText('vor 2 Minuten');
    await expect(day).toHaveText('HEUTE');

    await page.clock.setSystemTime(noon + 24 * 3_600_000); // timers don't notice
    // After the jump by a day, the timers get just ten seconds of page time to notice it. Last
    // seen at noon, Tobi was then online 24 hours and 10 seconds ago, which is yesterday.
    await page.clock.runFor(10_000);
    await expect(lastOnline).toHaveText(/^Zuletzt online gestern um /);
    await expect(day).toHaveText('GESTERN');
  });

  test('a draft survives the rotation of a tablet, and is gone for the next member', async ({ page }) => {
    await logIn(page);
    await open(page, 'Tobi');
    await field(page).click();
    await page.keyboard.type('Das liest nur Tobi');
    // Moves the caret in front of the last letter. The "x" typed after both rotations then gives
    // "Tobxi"; with a lost caret position it would land somewhere else.
    await page.keyboard.press('ArrowLeft');
    await page.evaluate(() => new Promise(requestAnimationFrame)); // until the browser has reported the caret's position
    await page.setViewportSize({ width: 900, height: 1400 });
    await expect(field(page)).toHaveText('Das liest nur Tobi');
    await page.setViewportSize({ width: 1400, height: 900 });
    await expect(field(page)).toHaveText('Das liest nur Tobi');
    // There is deliberately no click before this, because a click would set the focus and the
    // caret anew and hide their loss.
    await page.keyboard.type('x');
    await expect(field(page)).toHaveText('Das liest nur Tobxi');
    await entry(page, 'Abmelden').click();
    await landing(page).getByRole('button', { name: 'Ich bin nicht "Anna"' }).click();
    await submitLogin(page, 'Tobi');
    // Tobi opens the same conversation from its other side in the same browser, where a draft left
    // over from Anna would show up.
    await open(page, 'Anna');
    await expect(field(page)).toBeEmpty();
  });

  test('the messages being read stay in place during an outage', async ({ page, control, expectedErrors }) => {
    expectedErrors.push(/WebSocket connection/);
    await control.order('life', { answers: false, bustle: false });
    await control.order('write', { from: 'Elbkind', to: 'Anna', text: 'Zeile', times: 150 });
    await logIn(page);
    await open(page, 'Elbkind');
    // The wheel turns whatever lies under the pointer, so the pointer has to be over the messages
    // first.
    await bubbles(page).last().hover();
    do {
      await page.mouse.wheel(0, -2000);
      // The 150 messages written above can't reach 170 on their own, so the loop goes on until
      // older ones have been added as well.
      await page.waitForTimeout(50);
    } while ((await bubbles(page).count()) < 170);
    await atRest(bubbles(page).last());
    // Remembers the message by its key, because its index in the list may change as others are
    // added. The list must be at rest, or the position measured below would be outdated at once.
    const key = await page.evaluate(
      () => document.elementFromPoint(700, 450)!.closest<HTMLElement>('[data-key]')!.dataset.key,
    );
    const read = page.locator(`[data-key="${key}"]`);
    await expect(page.getByRole('button', { name: 'Nach unten springen' })).toBeVisible();
    const before = await read.boundingBox();

    await control.order('sockets', { drop: true, refuse: 2000 });
    // Written while the sockets are refused, so the client has to catch up on it after the outage.
    await control.order('write', { from: 'Elbkind', to: 'Anna', text: 'Im Tunnel geschrieben' });
    await expect(bubbles(page).last()).toContainText('Im Tunnel geschrieben');
    // This comparison doesn't retry, so it must come after the new message has appeared. Even a
    // shift by one pixel fails.
    expect(await read.boundingBox()).toEqual(before);
    await page.getByRole('button', { name: 'Ungelesene Nachrichten' }).click();
    await expect(bubbles(page).last()).toBeInViewport();
    await expect(bubble(page, 'Im Tunnel geschrieben')).toHaveCount(1);
  });

  test('the notification of a message opens its conversation', async ({ page, control }) => {
    await logIn(page);
    await open(page, 'Tobi');
    // The entry's text before the message arrives. It must be the same again at the end, which
    // shows that opening the conversation has marked the message as read.
    const waiting = (await entry(page, /^Messenger/).textContent())!;
    // Starts listening before the message is written; otherwise the request for the sound could
    // pass unnoticed.
    const sound = page.waitForRequest(/new_message_received/);
    await control.order('write', { from: 'Lotte', to: 'Anna', text: 'Hast du kurz Zeit?' });
    await sound;
    await page.locator('.Mur-NotificationCard').click();
    await expect(messenger(page).getByText('Neue Nachrichten')).toBeVisible();
    await expect(bubbles(page).last()).toContainText('Hast du kurz Zeit?');
    await expect(entry(page, /^Messenger/)).toHaveText(waiting);
  });

  test('a message sent before the first connection appears in the list', async ({ page, control, expectedErrors }) => {
    expectedErrors.push(/WebSocket connection/);
    await control.order('life', { answers: false, bustle: false });
    await control.order('sockets', { refuse: 60_000 });
    await logIn(page);
    await entry(page, /^Messenger/).click();
    // The list is loaded before the message is written, so the message can't simply be part of
    // that first load.
    await expect(row(page, 'Lotte')).toBeVisible();
    await control.order('write', { from: 'Lotte', to: 'Anna', text: 'Schon wach?' });
    await control.order('sockets', { refuse: 0 });
    await page.evaluate(() => window.dispatchEvent(new Event('online'))); // makes the client connect at once instead of waiting for its next try
    await expect(row(page, 'Lotte')).toContainText('Schon wach?');
  });

  test('pictures can be sent, also after a failed upload', async ({ page, control, expectedErrors }) => {
    expectedErrors.push(/503/);
    await control.order('life', { answers: false, bustle: false });
    await logIn(page);
    await open(page, 'Elbkind');
    // Matches pictures loaded from the service, as opposed to the local preview, whose address
    // starts with "blob:".
    const pictures = bubbles(page).locator('img[src*="/photos/"]');
    const before = await pictures.count();
    // Slows down the loading of the sent picture, so that the local preview can be seen standing
    // in for it.
    await control.order('fault', { operation: '/photos/', delay: 2000 });
    await chooseFiles(messenger(page).getByRole('button', { name: 'Bild senden' }), photo);
    await page.getByText('Bildvorschau').click();
    await page.getByRole('button', { name: 'Normal' }).click();
    await expect(bubbles(page).last().locator('img[src^="blob:"]'), 'until the picture is loaded').toBeVisible();
    await expect(pictures).toHaveCount(before + 1);

    // Fails one upload. The retry must then add exactly one picture to the previous one, hence
    // `before + 2`.
    await control.order('fault', { operation: '/upload/', status: 503, times: 1 });
    await sendPicture(page, 'Normal');
    await messenger(page).getByText('erneut versuchen.').click();
    await expect(pictures).toHaveCount(before + 2);
    await expect(messenger(page).getByText('erneut versuchen.')).toBeHidden();
    await expect(pictures.last()).toBeInViewport();

    await sendPicture(page, '3s');
    await expect(messenger(page).getByText('Dein Augenblick wurde versendet.')).toBeInViewport();
  });

  for (const lost of ['the connection', 'the connection and the answer to the upload']) {
    test(`a picture appears once after losing ${lost}`, async ({ page, control, expectedErrors }) => {
      expectedErrors.push(/WebSocket connection/, /did not reach the service/, /403/, lostConnection);
      await control.order('life', { answers: false, bustle: false });
      await logIn(page);
      await open(page, 'Elbkind');
      const pictures = bubbles(page).locator('img[src*="/photos/"]');
      const before = await pictures.count();
      // The title decides the case: only the second one contains "answer" and loses the answers to
      // the upload too. Up to 20 are lost, so repeated attempts are affected as well, and still
      // one picture may appear.
      if (lost.includes('answer')) {
        await control.order('fault', { operation: '/upload/', hangUp: 'afterwards', times: 20 });
      }
      await control.order('sockets', { drop: true, refuse: 2000 });
      await sendPicture(page, 'Normal');
      await expect(pictures).toHaveCount(before + 1);
      await expect(messenger(page).locator('[data-test-id="sending-image"]')).toHaveCount(0);
    });
  }

  test('a snap is shown while it is held, until its time is over', async ({ page, control }) => {
    const content = { __typename: 'ConversationSnapMessageContent', duration: 3 } as const;
    await control.order('write', { from: 'Nordlicht', to: 'Anna', content });
    await logIn(page);
    await open(page, 'Nordlicht');
    const snap = messenger(page).locator('[data-test-id="snap"]').last();
    const large = page.locator('[data-test-id="lightbox"]');
    // Presses without releasing. The caller lets go with `mouse.up`, or keeps holding to see the
    // time run out.
    const hold = async () => {
      await snap.hover();
      await page.mouse.down();
    };
    await expect(snap).toContainText('3 Sekunden');
    await hold();
    await expect(large.locator('img')).toBeVisible();
    // Waits while the countdown goes from 3 to 1 before letting go, so that about two seconds are
    // used up.
    await expect(large).toContainText('1 Sek');
    await page.mouse.up();
    await expect(large).toBeHidden();
    // The remaining time must outlast a reload: the snap now offers 1 second instead of 3.
    await page.reload();
    await expect(snap).toContainText('1 Sekunde');
    // The button stays pressed from here on, so the large picture has to close by itself when the
    // time is over.
    await hold();
    await expect(messenger(page).getByText('Dieser Augenblick ist leider vorbei.')).toBeVisible();
    await expect(large).toBeHidden();
  });

  test('hidden pictures are shown on request, without moving the messages', async ({ page, control }) => {
    await control.order('life', { answers: false, bustle: false });
    const racy = { __typename: 'ConversationImageMessageContent', classification: 'racy' } as const;
    await control.order('write', { from: 'Lotte', to: 'Anna', text: 'Davor', times: 5 });
    await control.order('write', { from: 'Lotte', to: 'Anna', content: racy });
    // Puts 80 messages below the picture, so that it has to be scrolled to and there is something
    // beneath it that could move.
    await control.order('write', { from: 'Lotte', to: 'Anna', text: 'Danach', times: 80 });
    await logIn(page);
    await open(page, 'Lotte');
    const allow = messenger(page).getByRole('button', { name: 'Bilder empfangen' });
    await bubbles(page).last().hover();
    while (!(await allow.isVisible())) {
      await page.mouse.wheel(0, -700);
      await page.waitForTimeout(80);
    }
    await allow.scrollIntoViewIfNeeded();
    await allow.click();
    // Receiving pictures in general isn't enough for one classified as racy; it needs a second,
    // separate consent.
    const reveal = messenger(page).getByRole('button', { name: 'Bild anzeigen' });
    await expect(reveal).toBeVisible();
    // The first "Danach" follows the picture directly. If the picture took up more room than its
    // placeholder, this bubble would be pushed away.
    const before = await bubble(page, 'Danach').first().boundingBox();
    await reveal.click();
    await expect(reveal).toBeHidden();
    expect(await bubble(page, 'Danach').first().boundingBox()).toEqual(before);
    await messenger(page).locator('img[src*="/photos/"]').last().click();
    // The wait begins before the click, so that a quick download isn't missed.
    const download = page.waitForEvent('download');
    await page.getByRole('button', { name: 'Bild speichern' }).click();
    expect((await download).suggestedFilename()).toMatch(/^image_\d{8}_\d{6}\.jpg$/);
    await expect(page.locator('[data-test-id="lightbox"]')).toBeHidden();
  });
});

test.describe('on a phone', () => {
  test.use(phone);

  test('a message can be answered by a swipe and starred from its menu, and the conversation archived', async ({
    page,
    control,
  }) => {
    await control.order('life', { answers: false, bustle: false });
    await logIn(page);
    await page.getByRole('button', { name: /^Messenger/ }).click();
    await open(page, 'Basti');
    await swipe(bubble(page, 'Quizzo stellt heute die Fragen!'), 150);
    // The swipe itself must focus the field, as the typing that follows relies on it.
    await expect(field(page)).toBeFocused();
    await page.keyboard.type('Ich bin dabei');
    // Without `exact`, the name would also match the button "Bild senden".
    await messenger(page).getByRole('button', { name: 'Senden', exact: true }).click();
    const answer = bubble(page, 'Ich bin dabei');
    await expect(answer).toContainText('Quizzo stellt heute die Fragen!');
    await expect(answer.getByRole('progressbar')).toBeHidden();

    // Counted after the progress bar has gone, so that the star is the one icon added afterwards.
    const icons = answer.locator('.Mur-Svg');
    const before = await icons.count();
    await answer.getByText('Ich bin dabei').click({ button: 'right' });
    await page.getByRole('menuitem', { name: 'Nachricht markieren' }).click();
    await expect(icons).toHaveCount(before + 1);

    await page.locator('[data-test-id="conversation-overflow"]').click();
    await page.getByRole('menuitem', { name: 'Gespräch archivieren' }).click();
    await expect(page.getByText('Das Gespräch wurde archiviert.')).toBeVisible();
    await expect(bubble(page, 'Ich bin dabei'), 'the next conversation is open').toHaveCount(0);
    await expect(bubbles(page).last()).toBeVisible();
  });

  test('a conversation still shows the first new messages after a look at the channel', async ({ page, control }) => {
    // Pushes the first unread message far up, so that opening at the end of the conversation would
    // leave it out of view.
    await control.order('write', { from: 'Basti', to: 'Anna', text: 'Noch eine', times: 40 });
    await logIn(page);
    await open(page, 'Basti');
    const firstNew = bubble(page, 'Kommst du nachher ans Lagerfeuer?');
    await expect(firstNew).toBeInViewport();
    // Leaves for the channel, has a message written there, and returns once the messenger's entry
    // has changed. Waiting for the messenger to be hidden first ensures that the message arrives
    // while nobody looks at the conversation.
    const lookAwayUntil = async (text: string) => {
      await entry(page, /^Lagerfeuer/).click();
      await expect(messenger(page)).toBeHidden();
      const waiting = (await entry(page, /^Messenger/).textContent())!;
      await control.order('write', { from: 'Basti', to: 'Anna', text });
      await expect(entry(page, /^Messenger/)).not.toHaveText(waiting);
      await entry(page, /^Messenger/).click();
    };
    await lookAwayUntil('Bist du noch da?');
    // The new messages have not been scrolled through yet, so the position must still be the first
    // of them, not the latest arrival.
    await expect(firstNew).toBeInViewport();
    await page.getByRole('button', { name: 'Ungelesene Nachrichten' }).click();
    await expect(bubble(page, 'Bist du noch da?')).toBeInViewport();
    // 200 times 15 characters make 3,000, more than fits on a phone's screen. The heading above
    // the message must be visible, not just the message's end.
    await lookAwayUntil('Wo bleibst du? '.repeat(200));
    await expect(messenger(page).getByText('NEUE NACHRICHTEN')).toBeInViewport();
  });

  test('answering a hidden picture doesn’t show it', async ({ page, control }) => {
    const content = { __typename: 'ConversationImageMessageContent' } as const;
    await control.order('write', { from: 'Lotte', to: 'Anna', content });
    await logIn(page);
    await open(page, 'Lotte');
    await swipe(bubbles(page).last(), 150);
    const quote = messenger(page).locator('[data-test-id="quote-preview"]');
    await expect(quote).toContainText('Lotte');
    // The picture has not been allowed yet, so neither this preview nor the sent answer may reveal
    // it through the quote.
    await expect(quote.locator('img')).toHaveCount(0);
    await page.keyboard.type('Was ist das?');
    await messenger(page).getByRole('button', { name: 'Senden', exact: true }).click();
    const answer = bubble(page, 'Was ist das?');
    await expect(answer.getByRole('progressbar')).toBeHidden();
    await expect(answer).toContainText('Lotte');
    await expect(answer.locator('img')).toHaveCount(0);
    // Once pictures are allowed, the quote in the answer already sent shows it too.
    await messenger(page).getByRole('button', { name: 'Bilder empfangen' }).click();
    await expect(answer.getByRole('img', { name: 'Bild von' })).toBeVisible();
  });

  test('a conversation in a layer shows new messages, which cause no notification', async ({ page, control }) => {
    await control.order('life', { answers: false, bustle: false });
    await logIn(page);
    // Searched in the whole page, as this conversation is opened by a command in the channel and
    // not through the messenger's entry.
    const layer = page.locator('.Mur-ChatBubbleRow');
    const cards = page.locator('.Mur-NotificationCard');
    await page.getByRole('textbox').click();
    await page.keyboard.type('/m Lotte');
    await page.getByRole('button', { name: 'Senden', exact: true }).click();
    await expect(layer.last()).toBeVisible();
    await control.order('write', { from: 'Lotte', to: 'Anna', text: 'Oder später?' });
    await expect(layer.getByText('Oder später?')).toBeVisible();
    // Checked after the message is visible; earlier, the absence of cards would prove nothing.
    await expect(cards).toHaveCount(0);
    await page.goBack();
    await expect(layer).toHaveCount(0);
  });
});
