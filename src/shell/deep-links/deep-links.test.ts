import { observable, runInAction } from 'mobx';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { AuthService } from '#connection/auth/auth-service.ts';
import type { CurrentUser } from '#connection/user/user-service.ts';
import { AppHistory } from '#core/environment/app-history.ts';
import type { Environment } from '#core/environment/environment.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { SimulatedPhone } from '#core/native/simulated-phone.ts';
import type { DeepLink } from './deep-link.ts';
import { parseDeepLinkUrl, takeQueryParam } from './deep-link-intake.ts';
import { DeepLinkingService } from './deep-linking-service.ts';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test.each([
  ['murvels://Channel/Lobby', { type: 'Channel', target: 'Lobby' }],
  ['murvels://Profile', { type: 'Profile', target: undefined }],
  ['open murvels://App/a/b', { type: 'App', target: 'a/b' }],
  ['murvels://Channel/Annas%20K%C3%BCche', { type: 'Channel', target: 'Annas Küche' }],
  ['murvels://Channel/100%', { type: 'Channel', target: '100%' }],
  ['murvels://Whatever/x', undefined],
  ['murvels://channel/Lobby', undefined],
  ['murvels://constructor/x', undefined],
  ['https://murvels.example/Channel/Lobby', undefined],
])('%s is parsed as %j', (url, link) => expect(parseDeepLinkUrl(url)).toEqual(link));

test('removes the parameter from the URL and keeps the others', () => {
  const history = new AppHistory();
  const environment = { history } as Environment;
  history.replace({ search: '?app=Quiz&x=1' });
  expect(takeQueryParam(environment, 'app')).toBe('Quiz');
  expect(history.location.search).toBe('?x=1');
  expect(takeQueryParam(environment, 'app')).toBeUndefined();
  expect(takeQueryParam(environment, 'x')).toBe('1');
  expect(history.location.search).toBe('');
});

test('every feature gets the latest link, whenever it is loaded, but no other member does', async () => {
  const beforeLogout = new EventEmitter();
  const auth = observable({ state: { kind: 'loggedIn' }, onBeforeVoluntaryLogout: beforeLogout }, undefined, {
    deep: false,
  });
  const phone = new SimulatedPhone('android');
  const stored: DeepLink = { type: 'App', target: 'Quiz' };
  let member = 'Anna';
  const service = new DeepLinkingService(
    auth as unknown as AuthService,
    phone.shell,
    { getAndRemoveStoredDeepLink: () => stored, addressListener: { dispose() {} } } as never,
    async () => ({ getCurrentUser: async () => ({ id: member }) as CurrentUser }),
  );
  const setState = async (kind: string, nick = member) => {
    member = nick;
    runInAction(() => {
      auth.state = { kind };
    });
    await vi.advanceTimersByTimeAsync(0);
  };
  const log: string[] = [];
  const listen = (name: string) =>
    service.registerDeeplinkHandler((type, target) => log.push(`${name}: ${type} "${target}"`));
  const heard = () => log.splice(0);

  const stopFirst = listen('first');
  await vi.advanceTimersByTimeAsync(999);
  expect(heard()).toEqual([]);
  await vi.advanceTimersByTimeAsync(1);
  phone.emit('app.onUrlOpen', 'murvels://Profile');
  listen('second');
  stopFirst();
  service.handleDeepLink('Channel', 'Lobby');
  expect(heard()).toEqual(['first: App "Quiz"', 'first: Profile ""', 'second: Profile ""', 'second: Channel "Lobby"']);

  await setState('loggedOut');
  listen('third')();
  await setState('loggedIn');
  expect(heard()).toEqual(['second: Channel "Lobby"']);

  await setState('loggedOut');
  phone.emit('push.onOpened', { DeeplinkType: 'Conversation', LinkTarget: '7' });
  await setState('loggedIn');
  expect(heard()).toEqual(['second: Conversation "7"']);

  await setState('loggedOut');
  await setState('loggedIn', 'Ben');
  expect(heard()).toEqual([]);

  await setState('loggedOut');
  phone.emit('app.onUrlOpen', 'murvels://App/Shop');
  await setState('loggedIn', 'Clara');
  listen('third');
  expect(heard()).toEqual(['second: App "Shop"', 'third: App "Shop"']);

  beforeLogout.emit();
  listen('fourth');
  expect(heard()).toEqual([]);
});
