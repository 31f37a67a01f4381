import type { Page } from '@playwright/test';
import type { ControlClient } from '../local-service/control-client.ts';
import { countHits } from '../scripts/measure/press-nicks.ts';
import { JoinChannelByNameDocument, LeaveChannelDocument } from '../src/connection/operations/channel.generated.ts';
import { Deferred } from '../src/core/foundation/deferred.ts';
import {
  desktop,
  expect,
  layer,
  lines,
  logIn,
  lostConnection,
  phone,
  test,
  titleBar,
  waitForSubscription,
} from './walk.ts';

const field = (page: Page) => page.getByRole('textbox').last();

const say = (control: ControlClient, text: string, nick = 'Basti', channel = 'Lagerfeuer') =>
  control.order('say', { nick, channel, text });

/** Returns all shown texts of the form "Zeile 1", in order. */
const numberedLines = async (page: Page) =>
  (await lines(page).allInnerTexts()).flatMap(text => text.match(/Zeile \d+/g) ?? []);
const linesUpTo = (last: number) => Array.from({ length: last }, (_, index) => `Zeile ${index + 1}`);

async function write(page: Page, text: string) {
  await field(page).click();
  await page.keyboard.type(text);
  await page.keyboard.press('Enter');
}

/** Logs in, and waits for the channel that the member was in last. */
async function enter(page: Page, nick = 'Anna') {
  await logIn(page, nick);
  await expect(titleBar(page)).toContainText('Lagerfeuer');
  await expect(lines(page).first()).toBeVisible();
}

/** Joins a channel from another device, as any member. */
const join = (control: ControlClient, nick: string, name: string) =>
  control.act(nick, JoinChannelByNameDocument, { name, confirmed: true, pixelDensity: 1 });

test.describe('on a wide window', () => {
  test.use(desktop);

  test('a message appears in the channel, and a rejected one returns to the field with its mentions and smileys', async ({
    page,
    control,
  }) => {
    await enter(page);
    await expect(page).toHaveURL(/\/channel\/\d+$/);
    await write(page, 'Hallo zusammen');
    await expect(lines(page).last()).toContainText('Hallo zusammen');
    await expect(field(page)).toBeEmpty();
    await expect(field(page)).toBeFocused();

    await control.order('fault', { operation: 'SendMessage', refusal: true, times: 1 });
    await page.keyboard.type('Na @Bast');
    await page.getByRole('option', { name: 'Basti' }).click();
    await page.getByRole('button', { name: 'Smileys' }).click();
    await page.getByRole('button', { name: /^:/ }).first().click();
    await page.keyboard.press('Enter');
    await expect(page.getByText('Ups - da ist wohl etwas schief gelaufen.')).toBeVisible();
    await expect(field(page)).toContainText('Na @Basti');
    await expect(field(page).getByRole('img')).toHaveCount(1);
    await page.keyboard.press('Enter');
    await expect(lines(page).last()).toContainText('Na @Basti');
    await expect(lines(page).filter({ hasText: 'Na @Basti' })).toHaveCount(1);
  });

  test('a line and a gift whose answers are lost don’t return to the field', async ({
    page,
    control,
    expectedErrors,
  }) => {
    expectedErrors.push(/ERR_CONNECTION_RESET/);
    await enter(page);
    await page.route('**/graphql', async route => {
      if (!route.request().postData()?.includes('SendMessage')) return route.fallback();
      await route.fetch();
      return route.abort('connectionreset');
    });
    await control.order('sockets', { freeze: true }); // the event of the line is missing as well
    await write(page, 'Kommt das an?');
    await expect(lines(page).last()).toContainText('Kommt das an?');
    await expect(field(page)).toBeEmpty();
    await write(page, '/murvel Basti:20');
    await expect(page.getByText('Schau erst auf deinen Murvelstand')).toBeVisible();
    await expect(field(page)).toBeEmpty();
  });

  test('a suggestion replaces only the word being typed', async ({ page }) => {
    await enter(page);
    await field(page).click();
    await page.keyboard.type('Moment');
    await page.keyboard.press('Shift+Enter');
    await page.keyboard.type('/kis');
    await page.getByRole('option', { name: '/kiss' }).click();
    await expect(field(page)).toHaveText('Moment/kiss ');
  });

  test('the lines being read stay in place while others write, and a button leads to the latest', async ({
    page,
    control,
  }) => {
    await enter(page);
    for (let line = 1; line <= 30; line++) await say(control, `Zeile ${line}`);
    await expect(lines(page).last()).toContainText('Zeile 30');
    await lines(page).filter({ hasText: 'Zeile 12' }).first().hover();
    await page.mouse.wheel(0, -500);
    const latest = page.getByRole('button', { name: 'Neueste Nachrichten' });
    await expect(latest).toBeVisible();
    const read = lines(page).filter({ hasText: 'Zeile 9' }).first();
    const before = await read.boundingBox();
    await say(control, 'Zeile 31');
    await expect(lines(page).last()).toContainText('Zeile 31');
    expect(await read.boundingBox()).toEqual(before);
    await latest.click();
    await expect(lines(page).last()).toBeInViewport();
    await expect(latest).toHaveCount(0);
  });

  test('a member’s new picture appears beside their earlier messages, even after they have left', async ({
    page,
    control,
  }) => {
    await enter(page);
    await say(control, 'Gefällt euch mein Bild?');
    const picture = lines(page).filter({ hasText: 'Gefällt euch mein Bild?' }).locator('img').first();
    await control.order('member', { nick: 'Basti', change: { pictureVersion: 7 } });
    await expect(picture).toHaveAttribute('src', /v=7/);
    await join(control, 'Basti', 'Flirt');
    await expect(page.locator('.NickListEntry', { hasText: 'Basti' })).toHaveCount(0);
    await expect(picture).toHaveAttribute('src', /v=7/);
  });

  test('after a lost connection, no message is missing or repeated', async ({ page, control, expectedErrors }) => {
    expectedErrors.push(/WebSocket/);
    await enter(page);
    for (let line = 1; line <= 5; line++) await say(control, `Zeile ${line}`);
    await expect(lines(page).last()).toContainText('Zeile 5');
    await control.order('sockets', { refuse: 1500, drop: true });
    await expect(page.getByRole('status')).toBeVisible();
    for (let line = 6; line <= 12; line++) await say(control, `Zeile ${line}`);
    await control.order('fault', { operation: 'JoinChannelById', delay: 600, times: 1 });
    await expect(page.getByRole('status')).toHaveCount(0);
    for (let line = 13; line <= 16; line++) await say(control, `Zeile ${line}`);
    await expect(lines(page).last()).toContainText('Zeile 16');
    expect(await numberedLines(page)).toEqual(linesUpTo(16));
  });

  test('a channel chosen during an outage is joined afterwards', async ({ page, control, expectedErrors }) => {
    expectedErrors.push(lostConnection, /WebSocket/);
    await enter(page);
    await page.getByRole('button', { name: 'Channels', exact: true }).click();
    const pellix = page
      .locator('[data-test-id="view-channelList"]')
      .getByRole('button', { name: /Pellix/ })
      .first();
    await expect(pellix).toBeVisible();
    await page.route('**/graphql', async route => {
      if (!route.request().postData()?.includes('JoinChannelByGroupId')) return route.fallback();
      const response = await route.fetch();
      await new Promise(resolve => setTimeout(resolve, 500)); // leaves time for the client to join its old channel again
      return route.fulfill({ response });
    });
    await control.order('outage', { duration: 3000 });
    await expect(page.getByRole('status')).toBeVisible();
    await pellix.click();
    await expect
      .poll(async () => (await control.order('received', {})).map(({ operation }) => operation))
      .toContain('JoinChannelById');
    await say(control, 'Willkommen in Pellix', 'Basti', 'Pellix');
    await expect(lines(page).last()).toContainText('Willkommen in Pellix');
  });

  test('a channel chosen before the first one has been joined stays open', async ({ page, control }) => {
    const firstJoin = new Deferred();
    await page.route('**/graphql', async route => {
      if (!route.request().postData()?.includes('InitialJoin')) return route.fallback();
      const response = await route.fetch();
      await firstJoin.promise;
      return route.fulfill({ response });
    });
    await logIn(page);
    await page.getByRole('button', { name: 'Channels', exact: true }).click();
    const list = page.locator('[data-test-id="view-channelList"]');
    await list
      .getByRole('button', { name: /Pellix/ })
      .first()
      .click();
    await say(control, 'Willkommen in Pellix', 'Basti', 'Pellix');
    const welcome = await lines(page).filter({ hasText: 'Willkommen in Pellix' }).elementHandle();
    const answer = page.waitForResponse(response => response.request().postData()?.includes('InitialJoin') ?? false);
    firstJoin.resolve();
    await answer;
    await say(control, 'Wer spielt mit?', 'Basti', 'Pellix');
    await expect(lines(page).last()).toContainText('Wer spielt mit?');
    expect(await welcome?.evaluate(line => line.isConnected), 'the channel was never replaced').toBe(true);
  });

  test('in the channel, a private message has legible links, and a deleted photo comment takes no room', async ({
    page,
    control,
  }) => {
    await enter(page);
    await waitForSubscription(control, 'MessengerSubscription');
    const write = (order: object) => control.order('write', { from: 'Basti', to: 'Anna', ...order });
    await write({ text: 'Schau auf https://murvels.test' });
    const link = lines(page).getByRole('link', { name: 'https://murvels.test' });
    await expect(link).toHaveCSS('color', 'rgb(255, 255, 255)');
    await write({ content: { __typename: 'ConversationDeletedPhotoCommentMessageContent' } });
    await expect(lines(page).last()).toBeEmpty();
  });

  test('a line with smileys is selected and copied as one line, and their pictures still overlap', async ({
    page,
    control,
    context,
  }) => {
    await context.grantPermissions(['clipboard-read', 'clipboard-write']);
    await enter(page);
    await say(control, 'Hallo :umarmung: und guten Abend :kaffee:');
    const line = lines(page).last();
    await line.getByText('Hallo').click({ clickCount: 3 });
    await page.keyboard.press('ControlOrMeta+c');
    const copied = await page.evaluate(() => navigator.clipboard.readText());
    expect(copied).toBe('Hallo Smiley und guten Abend Smiley');
    const [left, right] = await line
      .locator('.SmileyImagePart')
      .evaluateAll(pictures => pictures.map(picture => picture.getBoundingClientRect()));
    expect(right!.x - left!.x).toBeCloseTo(19, 1); // each of them is 26 px wide
    expect(right!.y).toBe(left!.y);
  });

  test('in the plainest layout, the nick in an action opens the profile', async ({ page, control }) => {
    await page.addInitScript(() => localStorage.setItem('layoutSettings', '{"mode":"condensed"}'));
    await enter(page);
    await say(control, '/me winkt');
    await lines(page).filter({ hasText: 'Basti winkt' }).getByText('Basti').click();
    await expect(layer(page)).toContainText('Basti');
  });

  test('the menu sends its commands to the channel, and reports a failure', async ({ page, control }) => {
    await enter(page);
    const choose = async (name: string) => {
      await titleBar(page).getByRole('button', { name: 'Menü' }).click();
      await page.getByRole('menuitem', { name }).click();
    };
    await choose('Channel-Info anzeigen');
    await control.order('fault', { operation: 'SendMessage', refusal: true });
    await choose('Channel-Bewertung anzeigen');
    await expect(page.getByText('Ups - da ist wohl etwas schief gelaufen.')).toBeVisible();
    const sent = (await control.order('received', {})).filter(({ operation }) => operation === 'SendMessage');
    expect(sent.map(({ variables }) => variables)).toMatchObject([{ text: '/info' }, { text: '/usersatisfaction' }]);
  });

  test('returning from the list after another device has taken over shows all lines, and who has left since', async ({
    page,
    control,
  }) => {
    await enter(page);
    const elbkind = page.locator('.NickListEntry', { hasText: 'Elbkind' });
    await say(control, 'Zeile 1');
    await expect(elbkind).toBeVisible();
    await join(control, 'Anna', 'Lagerfeuer');
    await expect(page.getByText('mit einem anderen Gerät')).toBeVisible();
    await say(control, 'Zeile 2');
    await page.route('**/graphql', async route => {
      if (!route.request().postData()?.includes('JoinChannelByGroupId')) return route.fallback();
      const response = await route.fetch();
      await control.act('Elbkind', LeaveChannelDocument, {});
      await say(control, 'Zeile 3');
      await new Promise(resolve => setTimeout(resolve, 300)); // the events arrive before the answer
      return route.fulfill({ response });
    });
    await page.getByRole('button', { name: 'Channels', exact: true }).click();
    await page
      .locator('[data-test-id="view-channelList"]')
      .getByRole('button', { name: /Lagerfeuer/ })
      .first()
      .click();
    await expect(lines(page).last()).toContainText('Zeile 3');
    expect(await numberedLines(page)).toEqual(linesUpTo(3));
    await expect(elbkind).toHaveCount(0);
  });

  test('"/go" shows each line of a busy channel once, and adds one step to the history', async ({ page, control }) => {
    await enter(page);
    const steps = await page.evaluate(() => history.length);
    await control.order('fault', { operation: 'GetChannelForCurrentSession', delay: 800, times: 1 });
    await write(page, '/go Flirt');
    for (let line = 1; line <= 8; line++) await say(control, `Zeile ${line}`, 'Elbkind', 'Flirt');
    await expect(titleBar(page)).toContainText('Flirt');
    await expect(lines(page).last()).toContainText('Zeile 8');
    expect(await numberedLines(page)).toEqual(linesUpTo(8));
    expect(await page.evaluate(() => history.length)).toBe(steps + 1);
    await write(page, 'Da bin ich');
    await expect(lines(page).last()).toContainText('Da bin ich');
  });

  test('a channel with a password reports a wrong one and opens with the right one', async ({ page }) => {
    await enter(page);
    await write(page, '/go Geheimclub');
    const dialog = page.getByRole('dialog');
    await expect(dialog.getByPlaceholder('Passwort')).toBeFocused();
    await page.keyboard.type('mellon');
    await page.keyboard.press('Enter');
    await expect(dialog).toContainText('Das Passwort ist leider nicht korrekt');
    await dialog.getByPlaceholder('Passwort').fill('sesam');
    await dialog.getByRole('button', { name: 'Betreten' }).click();
    await expect(titleBar(page)).toContainText('Geheimclub');
    await expect(dialog).toHaveCount(0);
  });

  test('a private message stays whole when the channel asks for a password or is lost while the member types', async ({
    page,
    control,
  }) => {
    await enter(page);
    await page.getByRole('button', { name: /^Messenger/ }).click();
    await page.locator('.Mur-ConversationRow').getByRole('button', { name: 'Mirabelle', exact: true }).click();
    const message = page.getByRole('textbox', { name: /^Mirabelle/ });
    await message.click();
    await page.keyboard.type('Ja kla');
    await say(control, '/go Geheimclub', 'Anna');
    const dialog = page.getByRole('dialog');
    await expect(dialog).toBeFocused();
    await page.keyboard.type('und so');
    await page.keyboard.press('Tab');
    await expect(dialog.getByPlaceholder('Passwort')).toBeFocused();
    await expect(dialog.getByPlaceholder('Passwort')).toHaveValue('');
    await page.keyboard.press('Escape');
    await expect(message).toBeFocused();

    await join(control, 'Anna', 'Flirt');
    await expect(page.getByRole('alert')).toContainText('mit einem anderen Gerät');
    await page.keyboard.type('r, ich bringe was mit');
    await expect(message).toHaveText('Ja klar, ich bringe was mit');
  });

  test('the confirmation of an adult channel can be cancelled', async ({ page }) => {
    await enter(page);
    await write(page, '/go Samtvorhang');
    const dialog = page.getByRole('dialog', { name: 'Dies ist ein Erotik-Channel' });
    await dialog.getByRole('button', { name: 'Abbrechen' }).click();
    await expect(titleBar(page)).toContainText('Lagerfeuer');
  });

  test('a member who has joined from another device can return here or leave the channel', async ({
    page,
    control,
  }) => {
    await enter(page);
    await write(page, 'Bin gleich wieder da');
    await expect(lines(page).last()).toContainText('Bin gleich wieder da');
    await join(control, 'Anna', 'Flirt');
    const reconnect = page.getByRole('button', { name: 'Neu verbinden' });
    await expect(reconnect).toBeVisible();
    await page.keyboard.press('Shift+Tab');
    await expect(page.getByRole('button', { name: 'Abmelden' }), 'not the covered channel').toBeFocused();
    await reconnect.click();
    await say(control, 'Da bist du ja');
    await expect(lines(page).last()).toContainText('Da bist du ja');
    await expect(lines(page).filter({ hasText: 'Bin gleich wieder da' })).toHaveCount(1);

    await join(control, 'Anna', 'Flirt');
    await page.getByRole('button', { name: 'Ok' }).click();
    await expect(page.getByText('Hallo Anna!')).toBeVisible();
    await expect(titleBar(page)).toHaveCount(0);
  });

  test('a busy channel renders each line once and removes the oldest', async ({ page, control }) => {
    test.setTimeout(120_000);
    await enter(page);
    await say(control, 'Noch ist Platz');
    const early = lines(page).filter({ hasText: 'Noch ist Platz' });
    await expect(early).toBeVisible();
    await control.order('crowd', { channel: 'Lagerfeuer', members: 250, messagesPerSecond: 200, movesPerSecond: 3 });
    await expect(early).toHaveCount(0, { timeout: 60_000 });
    await control.order('crowd', { channel: 'Lagerfeuer', members: 250, messagesPerSecond: 0, movesPerSecond: 0 });
    await say(control, 'Und Ruhe');
    await expect(lines(page).last()).toContainText('Und Ruhe', { timeout: 30_000 });
    // Lines far outside the window are rendered in idle time.
    await expect.poll(() => lines(page).count(), { timeout: 30_000 }).toBeGreaterThan(965);
    expect(await lines(page).count()).toBeLessThanOrEqual(1000);
    await expect(lines(page).last()).toBeInViewport();

    // React replaces the props of an element whenever its component renders, so new props reveal a render. Lines that are
    // still missing may follow at any time.
    await page.evaluate(() => {
      const readProps = () =>
        new Map(
          [...document.querySelectorAll('.ChannelMessage')].map(row => [
            row.closest<HTMLElement>('[data-key]')?.dataset.key,
            Reflect.get(row, Object.keys(row).find(key => key.startsWith('__reactProps')) ?? '') as object,
          ]),
        );
      const known = readProps();
      Object.assign(window, {
        countRenderedAgain: () => [...readProps()].filter(([key, props]) => (known.get(key) ?? props) !== props).length,
      });
    });
    await write(page, 'Ganz schön voll hier');
    await expect(lines(page).last()).toContainText('Ganz schön voll hier');
    expect(await page.evaluate('countRenderedAgain()')).toBe(0);
  });
});

test.describe('on a phone', () => {
  test.use(phone);

  test('in a busy channel, a tap on a nick opens the menu for that member', async ({ page, control }) => {
    test.setTimeout(120_000);
    await enter(page);
    await control.order('crowd', { channel: 'Lagerfeuer', members: 60, messagesPerSecond: 20, movesPerSecond: 0 });
    await expect(lines(page).nth(40)).toBeAttached();
    expect(await countHits(page, 10, 'finger')).toBe(10);
  });

  test('the nick list opens over the chat, and the chat shows the latest lines after a visit to another view', async ({
    page,
    control,
  }) => {
    await enter(page);
    await page.getByRole('button', { name: 'Nickliste öffnen (22)' }).click();
    await expect(page.getByText('Elbkind').last()).toBeInViewport();
    await page.keyboard.press('Tab');
    const nickList = page.getByRole('region', { name: 'Nickliste' });
    await expect(nickList.getByRole('button', { name: 'Zurück' }), 'not the hidden chat').toBeFocused();
    await page.goBack();
    await expect(field(page)).toBeInViewport();
    await page.getByRole('button', { name: /^Messenger/ }).click();
    await expect(field(page)).not.toBeInViewport();
    for (let line = 1; line <= 20; line++) await say(control, `Zeile ${line}`);
    await page.getByRole('button', { name: 'Lagerfeuer' }).click();
    await expect(lines(page).last()).toContainText('Zeile 20');
    await expect(lines(page).last()).toBeInViewport();

    await say(control, 'Und weiter', 'Anna', 'Flirt');
    await expect(titleBar(page)).toContainText('Flirt');
    await expect(page.getByRole('button', { name: 'Nickliste öffnen (13)' })).toBeVisible();
  });
});
