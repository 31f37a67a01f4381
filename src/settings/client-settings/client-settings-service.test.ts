import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { AuthService } from '#connection/auth/auth-service.ts';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { ClientSettings, ClientUpdateSettings } from '#connection/schema.generated.ts';
import type { CurrentUser, UserService } from '#connection/user/user-service.ts';
import { Deferred } from '#core/foundation/deferred.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { errorResult, okResult } from '#core/foundation/result.ts';
import type { NativeShell } from '#core/native/native-shell.ts';
import { LocalStorage } from '#core/storage/local-storage.ts';
import { ClientSettingsService } from './client-settings-service.ts';

interface Send {
  readonly settings: ClientUpdateSettings;
  accept(): Promise<unknown>;
  refuse(): Promise<unknown>;
}

const stored = new Map<string, string>();
const miniChat = { isMiniChatAvailable: false };
let sends: Send[];
let settingsAnswer: Deferred<Partial<ClientSettings>>;
let reconnected: EventEmitter;
let activeChange: EventEmitter<[isActive: boolean]>;
let member: Deferred<CurrentUser>;
let beforeLogout: EventEmitter<[{ waitOnPromise(promise: Promise<unknown>): void }]>;
let push: (settings: Partial<ClientSettings>) => void;
let service: ClientSettingsService;

const pass = (ms = 0) => vi.advanceTimersByTimeAsync(ms);

function startService() {
  const currentMv3Client = {
    queryWithResultPromise: async () => okResult(await settingsAnswer.promise),
    subscribeToPrimaryData: (_operation: unknown, _variables: unknown, { next }: { next: (event: object) => void }) => {
      push = settings => next({ settings });
    },
    mutateWithResultPromise: (_operation: unknown, { settings }: Pick<Send, 'settings'>) => {
      const answer = new Deferred<unknown>();
      const end = (result: unknown) => {
        answer.resolve(result);
        return pass();
      };
      sends.push({ settings, accept: () => end(okResult({})), refuse: () => end(errorResult('refused')) });
      return answer.promise;
    },
  };
  const users = {
    getCurrentUser: () => member.promise,
    get currentUser() {
      return member.value;
    },
  };
  service = new ClientSettingsService(
    { currentMv3Client, onReconnected: reconnected } as unknown as AuthenticatedClientService,
    miniChat as never,
    users as unknown as UserService,
    { onBeforeVoluntaryLogout: beforeLogout } as unknown as AuthService,
    new LocalStorage(),
    { app: { onActiveChange: activeChange } } as unknown as NativeShell,
  );
}

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('document', { cookie: '' });
  vi.stubGlobal('localStorage', {
    getItem: (id: string) => stored.get(id) ?? null,
    setItem: (id: string, text: string) => stored.set(id, text),
    removeItem: (id: string) => stored.delete(id),
  });
  stored.clear();
  sends = [];
  settingsAnswer = new Deferred();
  reconnected = new EventEmitter();
  activeChange = new EventEmitter();
  member = new Deferred();
  beforeLogout = new EventEmitter();
  miniChat.isMiniChatAvailable = false;
  startService();
});

afterEach(() => {
  service.dispose();
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('a burst of changes shows at once and is sent as one, after a quiet period', async () => {
  const tabs = [{ tab: 'FRIENDS', active: false, toggleable: true }] as const;
  service.setContactListTabs({ tabs: [] });
  await pass(400);
  const accepted = service.setContactListTabs({ tabs });
  expect(service.contactListTabEntries).toEqual(tabs);
  await pass(499);
  expect(sends).toHaveLength(0);
  await pass(1);
  expect(sends.map(({ settings }) => settings)).toEqual([
    { contactListTabs: { tabs: [{ tab: 'FRIENDS', active: false }] } },
  ]);
  await sends[0]!.accept();
  await accepted;
  expect(service.contactListTabEntries).toEqual(tabs);
});

test('a refused change goes back to what the service holds by now', async () => {
  service.setMacroBoxEnabled(true).catch(() => {});
  await pass(500);
  const failure = vi.fn();
  service.updateMentorBarExtended(false).catch(failure);
  await pass(500);
  push({ macroBoxEnabled: false, mentorBarExtended: true, enabledSoundEvents: ['Global'] });
  expect([service.macroBoxEnabled, service.mentorBarExtended]).toEqual([true, false]);
  await sends[0]!.accept();
  await sends[1]!.refuse();
  expect([service.macroBoxEnabled, service.mentorBarExtended]).toEqual([true, true]);
  expect(service.enabledSoundEvents).toEqual(['Global']);
  expect(failure).toHaveBeenCalledWith('refused');
});

test('a change made while another is under way waits for its answer, and survives its refusal', async () => {
  push({ enabledSoundEvents: ['Global'] });
  service.enableSoundEvent('VipApp').catch(() => {});
  await pass(500);
  service.enableSoundEvent('NewMessageReceived').catch(() => {});
  await pass(500);
  expect(sends).toHaveLength(1);
  await sends[0]!.refuse();
  expect(sends[1]!.settings).toEqual({ enabledSoundEvents: ['Global', 'VipApp', 'NewMessageReceived'] });
  expect(service.enabledSoundEvents).toContain('NewMessageReceived');
  await sends[1]!.refuse();
  expect(service.enabledSoundEvents).toEqual(['Global']);
});

test('the filter of the conversations is sent at once, and stays when it is refused', async () => {
  service.setConversationListFilterType('UNREAD_MESSAGES');
  await pass();
  await sends[0]!.refuse();
  expect(service.conversationListFilterType).toBe('UNREAD_MESSAGES');
});

test('who logs out takes along what has not been sent yet', async () => {
  service.setNavIconSlot('Kontakte');
  const end = vi.fn();
  beforeLogout.emit({ waitOnPromise: promise => void promise.then(end) });
  await pass();
  expect(sends.map(({ settings }) => settings)).toEqual([{ navIconSlot: 'Kontakte' }]);
  expect(end).not.toHaveBeenCalled();
  await sends[0]!.accept();
  expect(end).toHaveBeenCalled();
});

test('a page that is put away sends at once, whatever is still under way', async () => {
  service.setMacroBoxEnabled(true);
  await pass(500);
  service.setMacroBoxEnabled(false);
  activeChange.emit(false);
  expect(sends.map(({ settings }) => settings)).toEqual([{ macroBoxEnabled: true }, { macroBoxEnabled: false }]);
});

test('the client waits a second for its settings, and takes them later too', async () => {
  await pass(999);
  expect(service.deferredReady.state).toBe('none');
  await pass(1);
  expect([service.deferredReady.state, service.clientSettingsFetched]).toEqual(['resolved', true]);
  settingsAnswer.resolve({ initialJoinBehavior: 'ENABLED', mentorBarExtended: false, navIconSlot: null });
  await pass();
  expect([service.initialJoinBehavior, service.mentorBarExtended]).toEqual(['ENABLED', false]);
});

test('what another device has changed while the line was down is caught up with', async () => {
  settingsAnswer.resolve({ macroBoxEnabled: false });
  settingsAnswer = new Deferred();
  await pass();
  reconnected.emit();
  settingsAnswer.resolve({ macroBoxEnabled: true });
  await pass();
  expect(service.macroBoxEnabled).toBe(true);
});

test.each([
  ['the member has used the device', '{"42":{"navIconSlot":"Quests"},"7":{"navIconSlot":"dynamic"}}', null, 'Quests'],
  ['an older client has stored it', '{"42":"dynamic"}', null, 'dynamic'],
  ['only others have', '{"7":{"navIconSlot":"dynamic"}}', null, null],
  ['the service was faster', '{"42":{"navIconSlot":"Quests"}}', 'Besucher', 'Besucher'],
  ['it cannot be read', '{"42":{', null, null],
])('the place in the bar is remembered for each member: %s', async (_case, slots, fromService, shown) => {
  service.dispose();
  stored.set('slotKey', slots);
  startService();
  push({ navIconSlot: fromService });
  member.resolve({ id: '42' } as CurrentUser);
  await pass();
  expect(service.navIconSlot).toBe(shown);

  push({ navIconSlot: 'Kontakte' });
  expect(JSON.parse(stored.get('slotKey')!)).toMatchObject({ 42: { navIconSlot: 'Kontakte' } });
});

test('where private messages are answered is a matter of the device, once chosen there', async () => {
  push({ privateMessageReplyBehavior: 'SLASH_COMMAND' });
  expect(service.privateMessageReplyBehavior).toBe('SLASH_COMMAND');
  service.setPrivateMessageReplyBehavior('MESSENGER');
  service.setPrivateMessageReplyBehavior('MINI_CHAT');
  await pass(500);
  expect(sends.map(({ settings }) => settings)).toEqual([{ privateMessageReplyBehavior: 'MESSENGER' }]);
  expect(service.privateMessageReplyBehavior).toBe('MESSENGER');
  await sends[0]!.refuse();
  expect(service.privateMessageReplyBehavior).toBe('SLASH_COMMAND');

  miniChat.isMiniChatAvailable = true;
  expect(service.privateMessageReplyBehavior).toBe('MINI_CHAT');
  service.setPrivateMessageReplyBehavior('MESSENGER');
  await pass(500);
  expect(sends).toHaveLength(1);
  expect(stored.get('privateMessageReplyBehaviorMobile')).toBe('"MESSENGER"');
});

test.each([
  [[], false, false, false],
  [['NewMessageReceived', 'VipApp'], false, false, false],
  [['Global', 'VipApp'], false, true, true],
  [['Global', 'NewMessageReceived'], true, false, true],
] as const)('with %j on, these sound: a new message, the wheel, another app', (events, message, wheel, otherApp) => {
  push({ enabledSoundEvents: [...events] });
  const sounds = [
    service.isSoundEventEnabled('NewMessageReceived'),
    service.isSoundEnabledForApp('vipMenu'),
    service.isSoundEnabledForApp('DiceApp'),
  ];
  expect(sounds).toEqual([message, wheel, otherApp]);
});
