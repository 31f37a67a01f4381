/*
 * Checks the apps that a channel opens: switching between them, changing their size, going back,
 * leaving the channel, and the limits for apps made by members. All walks but one start with
 * `enterQuorvan`, which brings three apps with the dice game in front, between the map and the
 * score. Apps normally run in frames; one walk plays the part of a mobile app that shows them in
 * native web views, and exchanges messages with the client through `postMessage`. Reloads, sizes
 * and the commands received by the service show whether the apps were treated correctly.
 */
import type { Page } from '@playwright/test';
import type { ControlClient } from '../local-service/control-client.ts';
import { JoinChannelByNameDocument } from '../src/connection/operations/channel.generated.ts';
import {
  appPage,
  closedApps,
  desktop,
  entry,
  expect,
  layer,
  logIn,
  miniChat,
  phone,
  pressInApp,
  test,
  view,
  waitForSubscription,
} from './walk.ts';

/**
 * A string matches any part of a button's name, while a pattern with ^ fixes its beginning and
 * allows an addition such as a count.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

/** Logs in to the channel "Quorvan". It opens a map, a dice game made by a member, and a bar with the score. */
async function enterQuorvan(page: Page, control: ControlClient, path?: string) {
  // Anna joins before the page is opened, so the client finds her in the channel when it starts.
  await control.act('Anna', JoinChannelByNameDocument, { name: 'Quorvan', confirmed: true, pixelDensity: 1 });
  await logIn(page, 'Anna', path);
  // Waits until the apps have finished loading; otherwise their first loads could show up in a
  // walk that expects none.
  await page.waitForLoadState('networkidle');
}

test.describe('on a phone', () => {
  test.use(phone);

  test('a game keeps running while it is resized or another app is shown', async ({ page, control }) => {
    await enterQuorvan(page, control);
    const dice = appPage(page, 'Becher von Basti');
    const map = appPage(page, 'Karte von Quorvan');
    await dice.getByRole('button', { name: 'Schütteln' }).click();
    await expect(dice.getByText('1 Mal geschüttelt')).toBeVisible();
    // Starts after the dice have been shaken, so their frame has long been loaded. Any address
    // recorded from here on is a reload, which would also lose the count of shakes.
    const loaded: string[] = [];
    page.on('framenavigated', frame => frame.parentFrame() && loaded.push(frame.url()));

    const titleBar = button(page, 'Channel verlassen');
    const navigation = button(page, /^Messenger/);
    await expect(titleBar).toBeInViewport();
    await button(page, 'App vergrößern').click();
    await expect(titleBar).not.toBeInViewport();
    await expect(navigation).not.toBeInViewport();
    await button(page, 'App verkleinern').click();
    await expect(titleBar).toBeInViewport();
    await expect(dice.locator('html')).toHaveAttribute('data-state', 'active');
    // There are three sizes. The first press on this button led from full to normal size, where
    // the game stays active; the second folds it away and tells it that it is in the background.
    await button(page, 'App verkleinern').click();
    await expect(dice.locator('html')).toHaveAttribute('data-state', 'background');
    await expect(dice.getByRole('heading')).not.toBeInViewport();

    await button(page, 'App vergrößern').click();
    // The dice game is open at normal size again, but must go to the background as soon as the map
    // takes its place.
    await button(page, 'Vorherige App').click();
    await expect(map.getByText('Willkommen an der Zugbrücke, Anna!')).toBeInViewport();
    await expect(dice.locator('html')).toHaveAttribute('data-state', 'background');
    await button(page, 'Nächste App').click();
    await expect(dice.getByText('1 Mal geschüttelt')).toBeInViewport();
    expect(loaded).toEqual([]);
  });

  test('"back" closes what lies above a game in full size, one layer at a time', async ({ page, control }) => {
    await enterQuorvan(page, control);
    // The message below reaches the client through this subscription. Written too early, it might
    // not produce a notification to click.
    await waitForSubscription(control, 'MessengerSubscription');
    await button(page, 'App vergrößern').click();
    await control.order('write', { from: 'Lotte', to: 'Anna', text: 'Hast du kurz Zeit?' });
    await page.locator('.Mur-NotificationCard').click();
    await miniChat(page).getByRole('button', { name: 'Profil öffnen' }).first().click();
    await expect(layer(page)).toBeVisible();

    const titleBar = button(page, 'Channel verlassen');
    // Three layers were opened: the game in full size, the small chat above it, and a profile
    // above that. Each step back must remove just the topmost one.
    await page.goBack();
    await expect(layer(page)).toHaveCount(0);
    await page.goBack();
    await expect(miniChat(page)).toHaveCount(0);
    await expect(titleBar).not.toBeInViewport();
    await page.goBack();
    await expect(titleBar).toBeInViewport();
  });

  test('a game in full size makes room for the keyboard', async ({ page, control }) => {
    await enterQuorvan(page, control, '/?shell=android');
    await button(page, 'App vergrößern').click();
    await button(page, 'Nächste App').click();
    // Returns the lower edge of the score's frame, in pixels from the top of the window.
    // `boundingBox` gives null for a frame that isn't visible, so the score must be in front
    // before this is called.
    const getBottom = async () => {
      const { y, height } = (await page.locator('iframe[title="Punktestand"]').boundingBox())!;
      return y + height;
    };
    await expect.poll(getBottom).toBe(812);
    // The page keeps its height here, so the client itself has to make room for the 300 pixels of
    // the keyboard.
    const frame = { height: 300, hasPageShrunk: false };
    // The function runs inside the browser and can't see variables of the walk, so the event is
    // handed over as an argument.
    await page.evaluate(event => postMessage(event), { shell: 'event', name: 'keyboard.onWillShow', args: [frame] });
    // The phone's window is 844 pixels high. With a keyboard of 300 pixels, the frame must end at
    // 844 - 300 = 544, directly above it.
    await expect.poll(getBottom).toBe(544);
    await page.evaluate(event => postMessage(event), { shell: 'event', name: 'keyboard.onWillHide', args: [] });
    await expect.poll(getBottom).toBe(812);
  });
});

/** Records the calls to the phone's web views. Returns a function that reads the arguments of all calls with a name. */
async function recordWebViewCalls(page: Page) {
  // The script runs before the page's own scripts at every load, so this must be called before the
  // login. A reload starts again with an empty list.
  await page.addInitScript(() => {
    const calls: unknown[] = [];
    // Kept on `window` because the function that reads the calls later runs separately and has no
    // access to this variable.
    Object.assign(window, { calls });
    // Only messages marked as calls are kept. The events that the walk itself posts carry "event"
    // and pass by; `?.` covers messages without data.
    addEventListener('message', ({ data }) => data?.shell === 'call' && calls.push(data));
  });
  return (name: string): Promise<string[]> =>
    page.evaluate(wanted => {
      const { calls } = window as unknown as { calls: { name: string; args: unknown[] }[] };
      // Each call becomes one string. Arguments that are JSON strings themselves are encoded a
      // second time, so their quotes appear as \" in the result.
      return calls.filter(call => call.name === `webviews.${wanted}`).map(({ args }) => JSON.stringify(args));
    }, name);
}

test.describe('in a mobile app that shows apps in native web views', () => {
  test.use(phone);

  test('apps exchange messages, are hidden below other views, and reload after a crash', async ({
    page,
    control,
    expectedErrors,
  }) => {
    expectedErrors.push(/crash detected/);
    const callsOf = await recordWebViewCalls(page);
    await enterQuorvan(page, control, '/?shell=ios');
    // Plays an event of a web view. The payload travels as a JSON string, and its fields come
    // after the default id, so they could replace it.
    const emit = (name: string, payload?: object) =>
      page.evaluate(event => postMessage(event), {
        shell: 'event',
        name: `webviews.${name}`,
        args: ['simulated-view', JSON.stringify({ securityIdFromApp: 'page', ...payload })],
      });
    await expect.poll(() => callsOf('render')).toHaveLength(3);
    // Closes two of the three apps, so that the messages read below can only belong to the dice
    // game.
    for (const appId of ['quorvanMap', 'quorvanScore']) {
      await control.order('push', { to: 'Anna', field: 'appEvent', event: { __typename: 'AppClosedEvent', appId } });
    }
    await expect.poll(() => callsOf('destroy')).toHaveLength(2);

    // Client and app get to know each other in a fixed order: the page loads, the client sends
    // "initBridge" with an id of its own, and the app answers with that id before it reports that
    // it is ready.
    await emit('onLoad');
    await expect.poll(async () => (await callsOf('send')).join()).toContain('initBridge');
    // The id sits in JSON that was encoded twice, so the pattern expects a backslash before each
    // quote: from securityIdFromClient\":\"abc it takes "abc". Without a match the id is
    // undefined, and the field is then left out of the answer.
    const [, securityIdFromClient] = /securityIdFromClient\\":\\"(\w+)/.exec((await callsOf('send')).join()) ?? [];
    await emit('onMessage', { command: 'onAppInit', securityIdFromClient });
    await emit('onMessage', { command: 'onAppReady' });
    // From normal size, these three presses lead to full, back to normal, and then folded away,
    // which the app must learn from the last message.
    await button(page, 'App vergrößern').click();
    await button(page, 'App verkleinern').click();
    await button(page, 'App verkleinern').click();
    await expect.poll(async () => (await callsOf('send')).at(-1)).toContain('background');

    await button(page, 'App vergrößern').click();
    // The container may have been hidden before, so the walk compares with the number of calls so
    // far instead of a fixed one.
    const hidden = (await callsOf('hideContainer')).length;
    await button(page, 'Menü').first().click();
    await expect.poll(() => callsOf('getSnapshot')).toHaveLength(1);
    expect((await callsOf('hideContainer')).length).toBeGreaterThan(hidden);

    for (let crash = 0; crash < 2; crash++) await emit('onCrash');
    const sentMessages = async () =>
      (await control.order('received', {})).filter(({ operation }) => operation === 'SendMessage');
    // Two crashes in a row lead to a single message. The comparison includes the length of the
    // list, so two messages would not match.
    await expect.poll(sentMessages).toMatchObject([{ variables: { text: '/refreshgame ' } }]);
  });
});

test.describe('on a wide window', () => {
  test.use(desktop);

  test('closing an app shows the next one, and the drawer disappears with the last one', async ({ page, control }) => {
    await enterQuorvan(page, control);
    const close = (name: string) => pressInApp(page, name, /Schließen/);
    await expect(appPage(page, 'Becher von Basti').getByRole('heading')).toBeInViewport();
    // Goes from the dice in the middle to the map, the first of the three. Once the map is closed,
    // the dice come first, and there is nothing before them to switch to.
    await button(page, 'Vorherige App').click();
    await close('Karte von Quorvan');
    await expect(appPage(page, 'Becher von Basti').getByRole('heading')).toBeInViewport();
    await expect(button(page, 'Vorherige App')).toBeDisabled();
    await close('Becher von Basti');
    await expect(appPage(page, 'Punktestand').getByRole('heading')).toBeInViewport();
    // With a single app left, the button for switching isn't just disabled but gone.
    await expect(button(page, 'Vorherige App')).toHaveCount(0);
    await close('Punktestand');
    // The pattern covers both the button that enlarges and the one that shrinks, so neither may
    // remain.
    await expect(button(page, /^App ver/)).toBeHidden();
  });

  test('a game in full size covers the chat, and "back" shrinks it after closing what was opened since', async ({
    page,
    control,
  }) => {
    await enterQuorvan(page, control);
    const titleBar = button(page, 'Channel verlassen');
    const input = view(page, 'channel').getByRole('textbox');
    await expect(input).toBeVisible();
    await button(page, 'App vergrößern').click();
    // Being out of sight isn't enough: if these elements still took the focus, someone using the
    // keyboard would end up behind the game.
    for (const covered of [titleBar, input]) {
      await covered.focus();
      await expect(covered).not.toBeFocused();
    }

    await entry(page, /^Messenger/).click();
    await expect(view(page, 'messenger')).toBeVisible();
    // The messenger was opened after the game was enlarged, so it goes first. Only the next step
    // back shrinks the game.
    await page.goBack();
    await expect(view(page, 'messenger')).toBeHidden();
    await expect(titleBar).not.toBeInViewport();
    await page.goBack();
    await expect(titleBar).toBeInViewport();
    await input.focus();
    await expect(input).toBeFocused();
  });

  test('a game can change its size without restarting', async ({ page, control }) => {
    await logIn(page);
    // This frame belongs to the channel "Lagerfeuer", which the event below names, so the walk
    // waits until that channel is open.
    await expect(page.locator('iframe[title="Glut"]')).toBeAttached();
    const event = {
      __typename: 'AppOpenEvent',
      appId: 'pellix',
      page: '/apps/pellix',
      channelName: 'Lagerfeuer',
      display: { __typename: 'AppDisplayScaled', width: 0, height: 0 },
      isUserApp: false,
      pageData: '{"config":{"appTitle":"Pellix"}}',
    };
    await control.order('push', { to: 'Anna', field: 'appEvent', event });
    const game = appPage(page, 'Pellix');
    // Rolls before the size changes, so that the count of 1 shows afterwards that the same game is
    // still running.
    await pressInApp(page, 'Pellix', 'Würfeln');
    await pressInApp(page, 'Pellix', 'Kleiner Tisch');
    // The size is asked for repeatedly, because the game requests it from inside its frame and the
    // client follows a moment later.
    await expect
      .poll(() => page.locator('iframe[title="Pellix"]').boundingBox())
      .toMatchObject({ width: 400, height: 300 });
    await expect(game.getByText('1 Würfe')).toBeInViewport();
  });

  test('an app made by a member can neither leave the page nor spend Murvels without permission', async ({
    page,
    control,
    expectedErrors,
  }) => {
    // The browser writes this error to the console when it blocks the attempt, so here it is part
    // of a successful walk.
    expectedErrors.push(/Unsafe attempt to initiate navigation/);
    await enterQuorvan(page, control);
    const pay = appPage(page, 'Becher von Basti').getByRole('button', { name: 'Einsatz zahlen' });
    await expect(pay).toBeVisible();
    // Running code inside the app takes the frame itself, not a locator. The wait for the button
    // above makes sure that the frame is there.
    const frame = page.frames().find(other => other.url().includes('quorvanDice'));
    const leavingPage = frame!.evaluate(() => {
      top!.location.href = '/apps/pellix';
    });
    await expect(leavingPage).rejects.toThrow('navigat');

    const question = page.getByRole('dialog', { name: 'Befehl erlauben?' });
    // The pattern matches the complete text, so the balance is no longer found as soon as the 20
    // Murvels have been taken from 1.248.
    const balance = page.getByText(/^1\.248$/);
    await pay.click();
    await expect(question).toContainText('/murvel Basti:20');
    await question.getByRole('button', { name: 'Erlauben' }).click();
    await expect(balance).toHaveCount(0);
    // Permission counts for one payment only, so the question appears again. A refusal is
    // remembered: after "Nein", the next press doesn't ask any more.
    await pay.click();
    await question.getByRole('button', { name: 'Nein' }).click();
    await pay.click();
    await expect(question).toHaveCount(0);
  });

  test('changing the channel closes its apps, and shows the title bar again after a game in full size', async ({
    page,
    control,
  }) => {
    await enterQuorvan(page, control);
    const embers = page.locator('iframe[title="Glut"]');
    await page.getByRole('textbox').click();
    await page.keyboard.type('/go Lagerfeuer');
    await page.keyboard.press('Enter');
    await expect(embers).toBeAttached();
    // The order in which the three apps are closed doesn't matter, so the list is sorted before it
    // is compared.
    await expect
      .poll(async () => (await closedApps(control)).sort())
      .toEqual(['quorvanDice', 'quorvanMap', 'quorvanScore']);

    // Returns to Quorvan, so that the second change of channel starts from a game in full size,
    // which had pushed the title bar out of view.
    await page.goBack();
    await button(page, 'App vergrößern').click();
    await expect(button(page, 'Channel verlassen')).not.toBeInViewport();
    await entry(page, 'Channels').click();
    await view(page, 'channelList')
      .getByRole('button', { name: /Lagerfeuer/ })
      .first()
      .click();
    await expect(embers).toBeAttached();
    await expect(button(page, 'Channel verlassen')).toBeInViewport();
  });

  test('an app that opens before the member is loaded is shown afterwards', async ({ page, control }) => {
    // Must be ordered before the login. For three seconds the client doesn't know the member,
    // while the apps of the channel are already being opened.
    await control.order('fault', { operation: 'GetCurrentUserNick', delay: 3000 });
    await enterQuorvan(page, control);
    await expect(appPage(page, 'Becher von Basti').getByRole('heading')).toBeInViewport();
  });
});
