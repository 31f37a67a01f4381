/*
 * Checks the settings service against a simulated connection, from a member's change to the
 * request and back to the value shown. `startService` collects the updates in `sends` and leaves
 * them unanswered until the test accepts or refuses them, so pushes and further changes can be
 * placed in between. Time is moved on with `pass`; the usual delay before sending is 500 ms, so
 * many tests pass exactly that to get a change out.
 */
import { expect, test, vi } from 'vitest';
import {
  clientSettingsSubscription,
  getClientSettings,
  updateClientSettings,
} from '#connection/operations/settings.ts';
import type { ClientSettings, ClientUpdateSettings } from '#connection/schema.generated.ts';
import { $AuthService } from '#connection/service-ids.ts';
import { Deferred } from '#core/foundation/deferred.ts';
import type { EventEmitter } from '#core/foundation/event-emitter.ts';
import { startTestClient } from '../../testing/test-client.ts';
import { $MiniChatSettingsService } from '../service-ids.ts';
import { ClientSettingsService } from './client-settings-service.ts';

/** A change sent to the service. The test decides about the answer. */
interface Send {
  readonly settings: ClientUpdateSettings;
  /**
   * Resolves after the client has had its turn to handle the answer, so an `expect` after the
   * `await` sees the result.
   */
  accept(): Promise<unknown>;
  refuse(): Promise<unknown>;
}

/**
 * The stored entries, the mini chat and the answer for updates have to be in place before `make`,
 * because the constructor of the service already turns to them or to the connection. `stored`
 * holds raw text, so a test can also put in broken JSON.
 */
function startService({ stored = {} }: { stored?: Record<string, string> } = {}) {
  const client = startTestClient();
  const { connection, make, provide, pass } = client;
  for (const [key, text] of Object.entries(stored)) localStorage.setItem(key, text);
  const miniChat = { isMiniChatAvailable: false };
  provide($MiniChatSettingsService, miniChat);

  const sends: Send[] = [];
  connection.answer(updateClientSettings, ({ settings }) => {
    const answer = new Deferred<object>();
    const end = (settle: () => void) => {
      settle();
      return pass(0);
    };
    sends.push({ settings, accept: () => end(() => answer.resolve({})), refuse: () => end(answer.reject) });
    return answer.promise;
  });
  const service = make(ClientSettingsService);
  return {
    ...client,
    miniChat,
    sends,
    sentSettings: () => sends.map(({ settings }) => settings),
    push: (settings: Partial<ClientSettings>) => connection.push(clientSettingsSubscription, { settings }),
    service,
  };
}

// The second change comes 400 ms after the first and starts the delay again: 899 ms after the
// first, nothing has been sent, and 1 ms later a single request goes out with the last value. The
// promise of the first change isn't awaited, as it never settles once the change has been
// replaced.
test('several changes in a row are shown at once, and sent together after a pause', async () => {
  const { service, pass, sends, sentSettings } = startService();
  const tabs = [{ tab: 'FRIENDS', active: false, toggleable: true }] as const;
  service.setContactListTabs({ tabs: [] });
  await pass(400);
  const accepted = service.setContactListTabs({ tabs });
  expect(service.contactListTabEntries).toEqual(tabs);
  await pass(499);
  expect(sends).toHaveLength(0);
  await pass(1);
  expect(sentSettings()).toEqual([{ contactListTabs: { tabs: [{ tab: 'FRIENDS', active: false }] } }]);
  await sends[0]!.accept();
  await accepted;
  expect(service.contactListTabEntries).toEqual(tabs);
});

// Both requests are still open when the push arrives, so the member's values stay on show. The
// accepted `true` then outlives the pushed `false`, while the refused change falls back to the
// pushed `true`.
test('a refused change reverts to the current value of the service', async () => {
  const { service, pass, sends, push } = startService();
  service.setMacroBoxEnabled(true).catch(() => {});
  await pass(500);
  const failure = vi.fn();
  service.updateMentorBarExtended(false).catch(failure);
  await pass(500);
  await push({ macroBoxEnabled: false, mentorBarExtended: true, enabledSoundEvents: ['Global'] });
  expect([service.macroBoxEnabled, service.mentorBarExtended]).toEqual([true, false]);
  await sends[0]!.accept();
  await sends[1]!.refuse();
  expect([service.macroBoxEnabled, service.mentorBarExtended]).toEqual([true, true]);
  expect(service.enabledSoundEvents).toEqual(['Global']);
  expect(failure).toHaveBeenCalledOnce();
});

// The second change counts as the step from Global and VipApp to those two plus
// NewMessageReceived. After the first refusal, only that step is applied to the pushed list:
// Global and EngagementSystemApp gain NewMessageReceived, and VipApp doesn't come along.
test('a change made during another request waits for its answer, and only the refused one is reverted', async () => {
  const { service, pass, sends, push } = startService();
  await push({ enabledSoundEvents: ['Global'] });
  service.enableSoundEvent('VipApp').catch(() => {});
  await pass(500);
  service.enableSoundEvent('NewMessageReceived').catch(() => {});
  await pass(500);
  expect(sends).toHaveLength(1);
  await push({ enabledSoundEvents: ['Global', 'EngagementSystemApp'] }); // from another device
  await sends[0]!.refuse();
  const wanted = ['Global', 'EngagementSystemApp', 'NewMessageReceived'];
  expect(sends[1]!.settings).toEqual({ enabledSoundEvents: wanted });
  expect(service.enabledSoundEvents).toEqual(wanted);
  await sends[1]!.refuse();
  expect(service.enabledSoundEvents).toEqual(['Global', 'EngagementSystemApp']);
});

test('a change made before the settings have arrived is shown at once, and keeps the member’s other choices', async () => {
  const { connection, make, pass, sentSettings } = startService();
  const answer = new Deferred<Partial<ClientSettings>>();
  connection.answer(getClientSettings, () => answer.promise);
  // `startService` has made a service already, so a second one is made here that has to wait for
  // the answer held back above.
  const service = make(ClientSettingsService);
  service.enableSoundEvent('Global');
  await pass(2000);
  expect(service.enabledSoundEvents).toContain('Global');
  expect(sentSettings()).toEqual([]);
  answer.resolve({ enabledSoundEvents: ['VipApp'] });
  await pass(0);
  expect(sentSettings()).toEqual([{ enabledSoundEvents: ['VipApp', 'Global'] }]);
});

// No delay applies to this setting, so `pass(0)` is enough to get the request out.
test('the filter of the conversations is sent at once, and stays when it is refused', async () => {
  const { service, pass, sends } = startService();
  service.setConversationListFilterType('UNREAD_MESSAGES');
  await pass(0);
  await sends[0]!.refuse();
  expect(service.conversationListFilterType).toBe('UNREAD_MESSAGES');
});

test('a logout sends the changes that are still waiting', async () => {
  const { service, container, pass, sends, sentSettings } = startService();
  service.setNavIconSlot('Kontakte');
  const end = vi.fn();
  // The cast gives access to `emit`, with which the test plays the logout. `end` stands for what
  // follows the wait, and must not run before the service has answered.
  const beforeLogout = container.getService($AuthService).onBeforeVoluntaryLogout as EventEmitter<[object]>;
  beforeLogout.emit({ logoutOptions: {}, waitOnPromise: (promise: Promise<unknown>) => void promise.then(end) });
  await pass(0);
  expect(sentSettings()).toEqual([{ navIconSlot: 'Kontakte' }]);
  expect(end).not.toHaveBeenCalled();
  await sends[0]!.accept();
  expect(end).toHaveBeenCalled();
});

// Going to the background cuts both waits short: the 500 ms of the second change, and the wait for
// the answer to the first, which never comes in this test.
test('a page in the background sends its changes at once, even during another request', async () => {
  const { service, pass, phone, sentSettings } = startService();
  service.setMacroBoxEnabled(true);
  await pass(500);
  service.setMacroBoxEnabled(false);
  phone.emit('app.onActiveChange', false);
  await pass(0);
  expect(sentSettings()).toEqual([{ macroBoxEnabled: true }, { macroBoxEnabled: false }]);
});

test('the client waits a second for its settings, and also accepts them later and after an outage', async () => {
  const { connection, make, pass } = startService();
  const answer = new Deferred<Partial<ClientSettings>>();
  connection.answer(getClientSettings, () => answer.promise);
  const service = make(ClientSettingsService);
  await pass(999);
  expect(service.deferredReady.state).toBe('none');
  await pass(1);
  expect(service.deferredReady.state).toBe('resolved');
  answer.resolve({ initialJoinBehavior: 'ENABLED', mentorBarExtended: false });
  await pass(0);
  expect([service.initialJoinBehavior, service.mentorBarExtended]).toEqual(['ENABLED', false]);

  connection.answer(getClientSettings, { mentorBarExtended: true });
  await connection.reconnect();
  expect(service.mentorBarExtended).toBe(true);
});

test('an unreadable entry is left out without affecting the others', () => {
  const { service } = startService();
  const friends = { tab: 'FRIENDS', active: true, toggleable: false };
  // `as never` gets values past the type check that the schema doesn't allow. The entries null and
  // 7 are dropped, and null in place of a list becomes an empty list.
  service.updateSettings({
    contactListTabs: { tabs: [null, friends] },
    channelListCategories: { categories: null },
    macroBoxInteractionEntries: [7, { id: 'kiss', active: true }],
  } as never);
  expect(service.activeContactListTabs).toEqual(['FRIENDS']);
  expect(service.channelListCategories).toEqual([]);
  expect(service.macroBoxInteractionEntries).toEqual([{ id: 'kiss', active: true }]);
});

// The test client's member has the id 1, so the entry of member 7 must not show up. A bare string
// in place of an object is read as the slot as well.
test.each([
  ['the member has used the device', '{"1":{"navIconSlot":"Quests"},"7":{"navIconSlot":"dynamic"}}', null, 'Quests'],
  ['an older client has stored it', '{"1":"dynamic"}', null, 'dynamic'],
  ['only other members have used the device', '{"7":{"navIconSlot":"dynamic"}}', null, null],
  ['the service has already sent a value', '{"1":{"navIconSlot":"Quests"}}', 'Besucher', 'Besucher'],
  ['the stored value is invalid', '{"1":{', null, null],
])('the entry next to the menu is remembered for each member: %s', async (_case, slotKey, fromService, shown) => {
  const { service, pass, push } = startService({ stored: { slotKey } });
  // 'Besucher' is then the confirmed value in place of the default, so the cached 'Quests' is
  // dropped when it has been loaded.
  if (fromService) service.updateSettings({ navIconSlot: fromService }); // before the user record is loaded
  await pass(0);
  expect(service.navIconSlot).toBe(shown);

  await push({ navIconSlot: 'Kontakte' });
  expect(JSON.parse(localStorage.getItem('slotKey')!)).toMatchObject({ 1: { navIconSlot: 'Kontakte' } });
});

test('a reply behaviour chosen on this device wins over the value from the service', async () => {
  const { service, miniChat, pass, push, sends, sentSettings } = startService();
  await push({ privateMessageReplyBehavior: 'SLASH_COMMAND' });
  expect(service.privateMessageReplyBehavior).toBe('SLASH_COMMAND');
  service.setPrivateMessageReplyBehavior('MESSENGER');
  // Ignored while there is no mini chat, so 'MESSENGER' is what gets sent.
  service.setPrivateMessageReplyBehavior('MINI_CHAT');
  await pass(500);
  expect(sentSettings()).toEqual([{ privateMessageReplyBehavior: 'MESSENGER' }]);
  expect(service.privateMessageReplyBehavior).toBe('MESSENGER');
  await sends[0]!.refuse();
  expect(service.privateMessageReplyBehavior).toBe('SLASH_COMMAND');

  miniChat.isMiniChatAvailable = true;
  expect(service.privateMessageReplyBehavior).toBe('MINI_CHAT');
  service.setPrivateMessageReplyBehavior('MESSENGER');
  await pass(500);
  expect(sends).toHaveLength(1);
  expect(localStorage.getItem('privateMessageReplyBehaviorMobile')).toBe('"MESSENGER"');
});

// Global works as the main switch: without it, even listed events are silent. 'DiceApp' has no
// sound setting of its own, so Global alone decides about it.
test.each([
  [[], false, false, false],
  [['NewMessageReceived', 'VipApp'], false, false, false],
  [['Global', 'VipApp'], false, true, true],
  [['Global', 'NewMessageReceived'], true, false, true],
] as const)(
  'with the sounds %j, these can be heard: a new message %s, the wheel %s, another app %s',
  (events, message, wheel, otherApp) => {
    const { service } = startService();
    service.updateSettings({ enabledSoundEvents: [...events] });
    const sounds = [
      service.isSoundEventEnabled('NewMessageReceived'),
      service.isSoundEnabledForApp('vipMenu'),
      service.isSoundEnabledForApp('DiceApp'),
    ];
    expect(sounds).toEqual([message, wheel, otherApp]);
  },
);
