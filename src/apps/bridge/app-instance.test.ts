/*
 * Tests AppInstance from both of its ends. The proxy writes what the app asks of its host into one
 * list, and the fake poster writes what the app sends to its page into another. Each test starts
 * with a freshly opened app whose page hasn't introduced itself, so a test calls greet before it
 * expects other messages to have an effect.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { AppData } from './app-data.ts';
import { AppInstance, type AppInstanceCallbacks } from './app-instance.ts';

const calls: string[] = [];
const posted: Record<string, unknown>[] = [];
let app: AppInstance;

/** Records the calls that the app makes to its host. */
const callbacks = new Proxy({} as AppInstanceCallbacks, {
  // Answers every property name with a recording function, so a new callback needs no change here.
  get:
    (_, name) =>
    (...args: unknown[]) => {
      // The instance itself is left out, which keeps the recorded lines short:
      // executeSlashCommand(text, app) becomes 'executeSlashCommand "/w Ben"'.
      const told = args.filter(arg => !(arg instanceof AppInstance));
      calls.push(`${String(name)} ${told.map(arg => JSON.stringify(arg)).join(' ')}`);
    },
});

const openApp = (change: Partial<AppData> = {}) => {
  const data: AppData = {
    appId: 'DiceApp',
    channelName: 'Lobby',
    contentUrl: 'https://apps.test/dice',
    loaderUrl: 'https://apps.test/loader?app=dice',
    origin: 'https://apps.test',
    display: { __typename: 'AppDisplaySidebar', width: 0, height: 0 },
    pageData: '{"config":{"sessionId":7,"appTitle":"Würfel"}}',
    isUserApp: false,
    isGlobalApp: false,
    ...change,
  };
  app = new AppInstance(data, { nick: 'Anna', version: '1.0.0' }, callbacks);
  // Posts the initBridge message at once, so it is the first entry in the posted list of each
  // test.
  app.initWebview({ postMessage: text => posted.push(JSON.parse(text)) }, {});
};

const say = (message: object) => app.handleMessageEvent(JSON.stringify({ securityIdFromApp: 'page', ...message }));
/**
 * Must repeat the id of the current instance, which is random and differs after each openApp.
 */
const greet = () => say({ command: 'onAppInit', securityIdFromClient: app.securityIdFromClient });

beforeEach(() => {
  // Emptied before openApp runs, or the greeting of the new app would be lost.
  calls.length = 0;
  posted.length = 0;
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
  openApp();
});

test('only messages with the id from the first message of the page are accepted', () => {
  const close = { command: 'close' };
  say(close);
  say({ command: 'onAppInit', securityIdFromClient: 'guessed' });
  say(close);
  greet();
  say({ ...close, securityIdFromApp: 'other' });
  // JSON.stringify drops undefined fields, so this message arrives without any id.
  say({ ...close, securityIdFromApp: undefined });
  // An object instead of a JSON text is refused even though its id is right.
  app.handleMessageEvent({ securityIdFromApp: 'page', ...close });
  expect(calls).toEqual([]);
  say(close);
  expect(calls).toEqual([
    'onAppClose "DiceApp"',
    'sendControlPlaneEvent {"appId":"DiceApp","channelName":"Lobby","eventKey":"closed","eventValue":"7"}',
  ]);
});

// A command without a usable text calls nothing. "constructor" is no command either, because the
// commands are in a Map and not in a plain object. The page can't pose as another app: the appId
// "BankApp" in its data is overwritten.
test.each([
  [{ command: 'executeSlashCommand', cmd: '/w Ben' }, ['executeSlashCommand "/w Ben"']],
  [{ command: 'executeSlashCommand', cmd: { text: '/w Ben' } }, []],
  [{ command: 'playSound' }, []],
  [{ command: 'constructor' }, []],
  [
    { command: 'sendEventToClient', key: 'won', data: '{"type":"won","points":3,"appId":"BankApp"}' },
    ['handleClientEvent {"type":"won","points":3,"appId":"DiceApp","name":"won"}'],
  ],
  [
    { command: 'sendEventToClient', key: 'won', data: 'no record' },
    ['handleClientEvent {"name":"won","appId":"DiceApp"}'],
  ],
])('the message %j calls %j', (message, expected) => {
  greet();
  say(message);
  expect(calls).toEqual(expected);
});

// When the page reports ready, "old" has waited 61 seconds and is dropped at the limit of 60,
// while "new" has waited 59 and is sent. The update to "active" posts nothing, since an app starts
// in that state.
test('events from the time before the page has loaded are delivered in order, unless they are too old', () => {
  vi.useFakeTimers();
  app.sendEventToWebview('old', 1);
  vi.advanceTimersByTime(2000);
  app.sendEventToWebview('new', 2);
  app.updateVisibleStatus('active');
  app.updateVisibleStatus('background');
  vi.advanceTimersByTime(59_000);
  greet();
  say({ command: 'onAppReady' });
  app.sendEventToWebview('now', 3);
  vi.useRealTimers();
  expect(posted.map(({ command, key }) => key ?? command)).toEqual(['initBridge', 'new', 'APP_STATE_CHANGE', 'now']);
});

// The height "tall" is no number, so the old 0 stays, and the type name in the message is never
// read.
test('a page can change its size, but nothing else about its display', () => {
  greet();
  say({ command: 'setSize', width: 400, height: 'tall', __typename: 'AppDisplayPopup' });
  expect(app.data.display).toEqual({ __typename: 'AppDisplaySidebar', width: 400, height: 0 });
});

// Unparsable data gives an empty configuration, from which come the default title and the session
// id 0.
test('an app with unreadable page data still has a name and can be closed', () => {
  openApp({ pageData: 'broken' });
  expect(app.title).toBe('App');
  app.close();
  expect(calls.at(-1)).toContain('"eventValue":"0"');
});
