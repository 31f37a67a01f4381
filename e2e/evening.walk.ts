/*
 * Walks through long sessions that touch many areas in a row: a new member on a phone, two members
 * at once, a connection that fails repeatedly, and a session by keyboard alone. The page is used
 * as a member would use it, while control plays the other members, moves the clock of the service
 * and cuts connections. Later steps build on what earlier ones left behind, such as a
 * conversation, a typed text or a friendship, so the order within a walk matters. Small helpers
 * find messages, write them and move the focus.
 */
import type { BrowserContextOptions, Locator, Page } from '@playwright/test';
import { AcceptFriendRequestDocument } from '../src/connection/operations/contacts.generated.ts';
import {
  atRest,
  chooseFiles,
  desktop,
  entry,
  expect,
  landing,
  layer,
  lines,
  logIn,
  lostConnection,
  miniChat,
  openLogin,
  phone,
  photo,
  pressInApp,
  test,
  view,
} from './walk.ts';

// Each of these walks uses many areas in one session, as members do.

const bubble = (page: Page, text: string) => page.locator('.Mur-ChatBubbleRow').filter({ hasText: text });
const line = (page: Page, text: string) => lines(page).filter({ hasText: text });

/**
 * Views out of sight can hold a button of the same name. Hidden ones are dropped before the first
 * is taken; the other way round, a hidden first one would leave nothing to press.
 */
const visibleButton = (page: Page, name: string) =>
  page.getByRole('button', { name }).filter({ visible: true }).first();

/**
 * Takes a whole page or a part of it. It types instead of filling, so text already in the field is
 * kept, on which the walk with the bad connection relies.
 */
async function write(place: Page | Locator, text: string) {
  // A locator has a page method and a page has none, which tells the two apart. The keyboard
  // belongs to the page.
  const page = 'page' in place ? place.page() : place;
  await place.getByRole('textbox').last().click();
  await page.keyboard.type(text);
  await place.getByRole('button', { name: 'Senden', exact: true }).last().click();
}

test.describe('a new member', () => {
  test.use(phone);

  test('verifies a phone number, joins a channel, finds a mentor and a friend, and returns the next day with one press', async ({
    page,
    control,
  }) => {
    test.setTimeout(180_000);
    await page.goto('/');
    // Resolved anew at each use, so it also serves after the logout and the reload at the end of
    // this walk.
    const questions = landing(page);
    await questions.getByRole('button', { name: 'Chatten' }).click();
    await questions.getByRole('button', { name: 'Weiblich' }).click();
    await questions.getByPlaceholder('Dein Alter').fill('25');
    await questions.getByRole('button', { name: 'Weiter' }).click();
    await questions.getByPlaceholder('Dein Nickname').fill('Handyfee');
    await questions.getByRole('button', { name: 'Weiter' }).click();
    await questions.getByPlaceholder('Passwort').fill('murvels');
    await questions.getByRole('button', { name: 'Weiter' }).click();
    await questions.getByRole('button', { name: 'Akzeptieren' }).click();
    await questions.getByRole('button', { name: 'Mache ich später' }).click();
    await questions.getByRole('button', { name: 'Nein' }).click();
    await questions.getByRole('textbox', { name: 'Telefonnummer eingeben' }).fill('+4915112345678');
    await questions.getByRole('button', { name: 'PIN senden' }).click();
    await expect(questions.getByRole('textbox', { name: '1. Zahl des Codes' })).toBeFocused();
    // The mailbox is read once, without retrying, so the fields for the code must have appeared
    // before. The message starts with the four digits of the code.
    const [message] = await control.order('mailbox', {});
    // The digits are typed in one go with the first field focused, so the focus has to move on
    // from field to field by itself.
    await page.keyboard.type(message!.text.slice(0, 4));

    await expect(page.getByText('Hallo Handyfee!')).toBeVisible();
    await page.getByRole('button', { name: /^Lagerfeuer/ }).click();
    await control.order('say', { nick: 'Anna', channel: 'Lagerfeuer', text: 'Willkommen, Handyfee!' });
    await expect(line(page, 'Willkommen, Handyfee!')).toBeVisible();
    await control.order('mentee', { mentor: 'Anna', nick: 'Handyfee', status: 'Mentee' });
    await control.order('write', { from: 'Anna', to: 'Handyfee', text: 'Ich bin deine Mentorin' });
    await page.locator('.Mur-NotificationCard').click();
    await write(miniChat(page), 'Das ist aber nett');
    await expect(bubble(page, 'Das ist aber nett')).toBeVisible();

    await page.getByRole('button', { name: 'Profil öffnen' }).first().click();
    await visibleButton(page, 'Symbol, das mögliche Aktionen anzeigt').click();
    await page.getByRole('menuitem', { name: 'Freundschaft anfragen' }).click();
    await expect(page.getByText('Freundschaftsanfrage gesendet!')).toBeVisible();
    // Accepts the request on behalf of Anna, without a second browser. The operation wants an id,
    // which is looked up by nickname.
    await control.act('Anna', AcceptFriendRequestDocument, { userId: await control.idOf('Handyfee') });
    await visibleButton(page, 'Symbol, das mögliche Aktionen anzeigt').click();
    await layer(page).getByRole('button', { name: 'Schließen' }).click();
    await miniChat(page).getByRole('button', { name: 'Schließen' }).click();

    await entry(page, /^Menü/).click();
    await view(page, 'navigation').getByText('Handyfee').click();
    await expect(visibleButton(page, 'Freunde 1'), 'the mentor has accepted the request').toBeVisible();
    const changePhoto = page.getByRole('button', { name: 'Profilbild ändern' });
    await atRest(changePhoto); // pressing it while the profile slides in would scroll the photo away
    await chooseFiles(changePhoto, photo);
    await expect(visibleButton(page, 'Fotos 1')).toBeVisible();
    await layer(page).getByRole('button', { name: 'Schließen' }).click();
    await visibleButton(page, 'Abmelden').click();

    await expect(questions.getByRole('button', { name: 'Als "Handyfee" anmelden' })).toBeVisible();
    // 24 times 3,600,000 ms is one day. The clock of the service moves, not that of the browser,
    // and the login must still be remembered after the reload without asking for the password.
    await control.order('clock', { offset: 24 * 3_600_000 });
    await page.reload();
    await questions.getByRole('button', { name: 'Als "Handyfee" anmelden' }).click();
    await expect(entry(page, 'Menü')).toBeVisible();
  });
});

test.describe('two members', () => {
  // The browser is used again by the next walk, and open clients would stay connected.
  test.afterEach(async ({ browser }) => {
    for (const context of browser.contexts()) await context.close();
  });

  test('meet in a channel, exchange messages and pictures, play a game, and one ignores the other', async ({
    browser,
    baseURL,
    control,
  }) => {
    test.setTimeout(180_000);
    await control.order('life', { answers: false, bustle: false });
    // Gives a member a browser context of their own, with separate cookies and storage, so both
    // can be logged in at the same time.
    const enter = async (nick: string, options: BrowserContextOptions) => {
      const context = await browser.newContext({ baseURL, locale: 'de-DE', timezoneId: 'Europe/Berlin', ...options });
      const page = await context.newPage();
      await logIn(page, nick);
      return page;
    };
    const anna = await enter('Anna', desktop);
    const basti = await enter('Basti', phone);

    await write(anna, 'Ist jemand hier?');
    await line(basti, 'Ist jemand hier?').getByText('Anna', { exact: true }).click();
    await basti.getByRole('dialog').getByRole('button', { name: 'Anschreiben' }).click();
    await write(miniChat(basti), 'Ja, ich! Magst du spielen?');

    await anna.locator('.Mur-NotificationCard').click();
    await bubble(anna, 'Ja, ich!').click({ button: 'right' });
    await anna.getByRole('menuitem', { name: 'Antworten' }).click();
    await write(view(anna, 'messenger'), 'Gleich, schau mal');
    // The bubble of the answer also has to contain the message it answers, which shows that the
    // quote reached the other side.
    await expect(bubble(basti, 'Gleich, schau mal')).toContainText('Ja, ich! Magst du spielen?');
    // Sends the same picture twice, first as a normal one and then with a limit of ten seconds,
    // which the receiver sees as "10 Sekunden".
    for (const as of ['Normal', '10s']) {
      await chooseFiles(anna.getByRole('button', { name: 'Bild senden' }), photo);
      await anna.getByRole('button', { name: as }).click();
    }
    await miniChat(basti).getByRole('button', { name: 'Bilder empfangen' }).last().click();
    await expect(miniChat(basti).locator('img[src*="/photos/"]').last()).toBeVisible();
    await expect(miniChat(basti).locator('[data-test-id="snap"]').last()).toContainText('10 Sekunden');

    await miniChat(basti).getByRole('button', { name: 'Schließen' }).click();
    await write(basti, '/go Quorvan');
    // Resolved when it is used, further down. By then the mini chat has been opened and closed
    // over the game, and the count of 1 shows that the game kept its state meanwhile.
    const game = basti.frameLocator('iframe[title="Becher von Basti"]');
    await pressInApp(basti, 'Becher von Basti', 'Schütteln');
    await write(view(anna, 'messenger'), 'Und, gewinnst du?');
    await basti.locator('.Mur-NotificationCard').click();
    await write(miniChat(basti), 'Immer!');
    await expect(bubble(anna, 'Immer!')).toBeVisible();
    await miniChat(basti).getByRole('button', { name: 'Schließen' }).click();
    await expect(game.getByText('1 Mal geschüttelt')).toBeVisible();

    // Both members have to be in the same channel again, or Anna wouldn't see the line that she
    // presses next.
    await write(basti, '/go Lagerfeuer');
    await write(basti, 'Ich habe gewonnen!');
    await line(anna, 'Ich habe gewonnen!').getByText('Basti', { exact: true }).click();
    await anna.getByRole('dialog').getByText('Ignorieren', { exact: true }).click();
    await expect(anna.getByText('Weitere Nachrichten von Basti werden ignoriert.')).toBeVisible();
    await write(basti, 'Noch mal?');
    await expect(line(basti, 'Noch mal?')).toBeVisible();
    // A check for a missing line would pass at once, even if the line were still on its way. This
    // later message serves as a marker: once Anna sees it, the ignored one, sent before it, would
    // have arrived as well.
    await control.order('say', { nick: 'Lotte', channel: 'Lagerfeuer', text: 'Wer spielt mit?' });
    await expect(line(anna, 'Wer spielt mit?')).toBeVisible();
    await expect(line(anna, 'Noch mal?')).toHaveCount(0);
  });
});

test.describe('on a bad connection', () => {
  test.use(phone);

  test('outages of five seconds, a minute and ten minutes lose no message and no typed text', async ({
    page,
    control,
    expectedErrors,
  }) => {
    test.setTimeout(120_000);
    // The outages below cause these errors on purpose, so they are announced before the first one.
    expectedErrors.push(/WebSocket connection/, lostConnection, /Failed to fetch/);
    await control.order('life', { answers: false, bustle: false });
    // Has to come before the page is loaded, so that its timers use the clock which the walk can
    // move forward. Ten minutes then pass in a moment.
    await page.clock.install();
    await logIn(page);
    await expect(line(page, 'Leider.')).toBeVisible();
    // Asks the service, not the page, how many connections are open.
    const countSockets = async () => (await control.order('connections', {})).length;
    // Cuts the connection, runs a step while it is down and brings it back. Waiting for 0
    // connections ensures that the step really happens offline. The hour given to the outage is
    // just an upper limit, as the order with a duration of 0 ends it. For 600 seconds the clock of
    // the page jumps by 600,000 ms, and 20 seconds more let a waiting attempt to reconnect fall
    // due. Exactly one connection has to result, not two.
    const loseConnection = async (seconds: number, meanwhile: () => Promise<unknown>) => {
      await control.order('outage', { duration: 3_600_000 });
      await expect.poll(countSockets).toBe(0);
      await meanwhile();
      await page.clock.fastForward(seconds * 1000);
      await control.order('outage', { duration: 0 });
      await page.clock.fastForward(20_000);
      await expect.poll(countSockets).toBe(1);
    };

    // Lotte speaks while the client is offline. A count of exactly one afterwards means that the
    // line was neither lost nor shown twice.
    await loseConnection(5, () =>
      control.order('say', { nick: 'Lotte', channel: 'Lagerfeuer', text: 'Gleich Endstation' }),
    );
    await expect(line(page, 'Gleich Endstation')).toHaveCount(1);

    await entry(page, /^Messenger/).click();
    await view(page, 'messenger').locator('.Mur-ConversationRow').filter({ hasText: 'Tobi' }).first().click();
    const field = view(page, 'messenger').getByRole('textbox');
    await field.click();
    // Left unsent during the outage. The field must keep it, and the bubble further down must hold
    // both halves, "Ich sitze in der" and " Bahn", as one message.
    await page.keyboard.type('Ich sitze in der');
    await loseConnection(60, () => control.order('write', { from: 'Tobi', to: 'Anna', text: 'Wo bist du?' }));
    await expect(bubble(page, 'Wo bist du?')).toHaveCount(1);
    await expect(field).toHaveText('Ich sitze in der');
    await write(view(page, 'messenger'), ' Bahn');
    await expect(bubble(page, 'Ich sitze in der Bahn')).toHaveCount(1);

    await entry(page, /^Menü/).click();
    await view(page, 'navigation').getByText('Anna', { exact: true }).click();
    await visibleButton(page, 'Profil bearbeiten').click();
    const hobbies = layer(page).getByRole('textbox', { name: 'Hobbies', exact: true });
    await hobbies.fill('Bahn fahren');
    // This message arrives while the profile is being edited. Whether it was kept is checked at
    // the very end, when the messenger is opened again.
    await loseConnection(600, () => control.order('write', { from: 'Tobi', to: 'Anna', text: 'Bist du noch da?' }));
    await expect(hobbies).toHaveValue('Bahn fahren');
    await visibleButton(page, 'Zurück').click();
    await expect(layer(page).getByText('Bahn fahren')).toBeVisible();
    await layer(page).getByRole('button', { name: 'Schließen' }).click();

    await entry(page, /^Picora/).click();
    const card = view(page, 'picora').locator('.PicoraCard').last();
    // Remembers the picture, so that it can be told whether the outage replaced the card by
    // another one.
    const picture = await card.locator('img').first().getAttribute('src');
    // Nothing is sent this time; the card just has to stay in view while the connection is down.
    await loseConnection(5, () => expect(card).toBeVisible());
    await expect(card.locator('img').first()).toHaveAttribute('src', picture!);
    await view(page, 'picora').getByRole('button', { name: 'Gefällt mir nicht' }).click();
    // A new picture after the press shows that the view still works after the outage.
    await expect(card.locator('img').first()).not.toHaveAttribute('src', picture!);
    await entry(page, /^Messenger/).click();
    await expect(bubble(page, 'Bist du noch da?')).toHaveCount(1);
  });
});

/** Presses a key repeatedly until the element has the focus. */
async function moveFocus(key: 'Tab' | 'ArrowDown', page: Page, wanted: Locator) {
  // The limit turns a target out of reach into an error instead of an endless loop. The key is
  // pressed before the first look, so the focus moves at least one step even if it is on the
  // target already.
  for (let steps = 0; steps < 150; steps++) {
    await page.keyboard.press(key);
    // Doesn't wait for elements to appear: with no match the answer is false and the next key
    // follows. Callers therefore wait until the target is visible first. If the locator matches
    // several elements, the focus on one of them is enough.
    if (await wanted.evaluateAll(elements => elements.some(element => element.matches(':focus')))) return;
  }
  throw new Error(`${wanted} can't be reached with ${key}`);
}

const tabTo = (page: Page, wanted: Locator) => moveFocus('Tab', page, wanted);

test.describe('in English, with dark colours and without a mouse', () => {
  test.use({ ...desktop, locale: 'en-US', colorScheme: 'dark' });

  test('a member logs in, writes and leaves', async ({ page, control }) => {
    await control.order('life', { answers: false, bustle: false });
    await openLogin(page);
    const login = landing(page);
    // Has to come first, since tabTo would use up its 150 steps on a page that is still loading.
    await expect(login.getByRole('textbox').first()).toBeVisible();
    await tabTo(page, login.getByRole('textbox').first());
    await page.keyboard.type('Anna');
    await page.keyboard.press('Tab');
    await page.keyboard.type('murvels');
    await page.keyboard.press('Enter');

    const messenger = entry(page, /^Messenger/);
    await expect(messenger).toBeVisible();
    await tabTo(page, messenger);
    await page.keyboard.press('Enter');
    const conversation = view(page, 'messenger').getByRole('button', { name: /^Tobi/ });
    await expect(conversation).toBeVisible();
    // Tab goes as far as some entry of the list; from there the arrow key moves on to the wanted
    // conversation.
    await tabTo(page, view(page, 'messenger').locator('[data-index]').getByRole('button'));
    await moveFocus('ArrowDown', page, conversation);
    await page.keyboard.press('Enter');
    await tabTo(page, view(page, 'messenger').getByRole('textbox'));
    await page.keyboard.type('Good evening!');
    // Sends the message with the Enter key, where the write helper would press the button with the
    // mouse.
    await page.keyboard.press('Enter');
    await expect(bubble(page, 'Good evening!')).toBeVisible();
    await tabTo(page, entry(page, 'Logout'));
    await page.keyboard.press('Enter');
    await expect(login.getByRole('button').first()).toBeVisible();
  });
});
