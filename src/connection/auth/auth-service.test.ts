/*
 * Tests how `AuthService` logs in, restores a stored login and logs out, with fake timers and a
 * service whose answers are scripted. `startPage` creates the service as a page load would, with a
 * token store that consists of the variable `stored`, so a test for a stored login sets `stored`
 * first. Requests are then answered by hand through `service.latest`, and the outcome is read from
 * `auth.state` and `stored`.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { errorResult, okResult } from '#core/foundation/result.ts';
import { HttpStatusError } from '../client/http-transport.ts';
import { endpoints } from '../endpoints/endpoint-table.ts';
import { AuthService } from './auth-service.ts';
import type { DeviceTokenStore } from './device-token-store.ts';
import { grant, PASSWORD_CHECK_MS, ScriptedService, settle } from './scripted-service.ts';

const MINUTE = 60_000;

const outOfReach = errorResult({ kind: 'NetworkError', error: new TypeError('Failed to fetch') });
const unknownToken = errorResult({ kind: 'NetworkError', error: new HttpStatusError(401) });
const refusal = okResult({ primaryData: { __typename: 'RefreshSessionError', formattedErrorMessage: '""' } });

/**
 * Replaces both `window` and `navigator`, so it has to be an event target and have `onLine` as
 * well.
 */
const page = Object.assign(new EventTarget(), { onLine: true });
let service: ScriptedService;
let stored: string | undefined;
let auth: AuthService;
let removedElsewhere: EventEmitter<[string]>;

async function startPage() {
  removedElsewhere = new EventEmitter();
  const deviceTokens = {
    onRemovedElsewhere: removedElsewhere,
    getDeviceTokenInfo: async () => stored && { deviceToken: stored, endpoint: endpoints.DE },
    setDeviceToken: (token: string) => {
      stored = token;
    },
    // Ignores the token that it is given and clears whatever is stored. The test with a newer
    // stored login would therefore notice if the store were cleared there.
    clearDeviceToken: () => {
      stored = undefined;
    },
  };
  auth = new AuthService(service.clientFactory, deviceTokens as unknown as DeviceTokenStore, service.clientInfo);
  // The constructor doesn't wait for the stored login to be read. After this, a request for it has
  // been sent and can be answered.
  await settle();
}

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'] });
  vi.stubGlobal('window', page);
  vi.stubGlobal('navigator', page);
  service = new ScriptedService();
  stored = undefined;
});

afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

test('sends no request without a stored login', async () => {
  await startPage();
  expect(auth.state).toEqual({ kind: 'loggedOut' });
  expect(service.requests).toEqual([]);
});

test.each([
  ['form', () => auth.loginWithDeviceToken(endpoints.DE, 'other')],
  ['password', () => auth.login(endpoints.DE, 'Ben', 'murvels')],
])('a login by %s is stored once the service has accepted it', async (_way, logIn) => {
  await startPage();
  const login = logIn();
  // The password first has to be exchanged for a device token, which the other way already has.
  // After this wait, both ways have reached the request for a session.
  await vi.advanceTimersByTimeAsync(PASSWORD_CHECK_MS);
  expect([auth.state.kind, stored]).toEqual(['loggingIn', undefined]);
  await service.latest.answer(grant('session', 30 * MINUTE));
  expect((await login).kind).toBe('loggedIn');
  expect(stored).toBe('other');
});

test('a logout in another window ends the same login here, but keeps a newer stored one', async () => {
  stored = 'kept';
  await startPage();
  await service.latest.answer(grant('session', 30 * MINUTE));
  removedElsewhere.emit('somebody else’s');
  expect(auth.state.kind).toBe('loggedIn');
  // The other window has already stored its next login when the event arrives. The session here
  // still uses `kept`, so it has to end without touching the store.
  stored = 'the next member’s';
  removedElsewhere.emit('kept');
  expect([auth.state.kind, stored]).toEqual(['loggedOut', 'the next member’s']);
});

test.each([
  { answer: refusal, error: 'SessionConnectionError' },
  { answer: unknownToken, error: 'AuthError' },
])('the error $error ends a stored login', async ({ answer, error }) => {
  stored = 'kept';
  await startPage();
  await service.latest.answer(answer);
  expect(auth.state).toMatchObject({ kind: 'loggedOut', error: { kind: error } });
  expect(stored).toBeUndefined();
});

test('a stored login waits until the service can be reached', async () => {
  stored = 'kept';
  await startPage();
  await service.latest.answer(outOfReach);
  expect([auth.state.kind, auth.isOutOfReach, stored]).toEqual(['loggingIn', true, 'kept']);
  await vi.advanceTimersByTimeAsync(1000);
  await service.latest.answer(grant('session', 30 * MINUTE));
  expect([auth.state.kind, auth.isOutOfReach]).toEqual(['loggedIn', false]);
});

test("members can log out while the service can't be reached", async () => {
  stored = 'kept';
  await startPage();
  await service.latest.answer(outOfReach);
  await auth.logout();
  expect([auth.state, stored, vi.getTimerCount()]).toEqual([{ kind: 'loggedOut' }, undefined, 0]);
});

test.each([
  ['the last promise', () => Promise.reject(new Error('offline')), 0],
  ['four seconds', () => new Promise(() => {}), 4000],
])('a logout ends once after %s, even if the session fails', async (_until, lastWish, duration) => {
  stored = 'kept';
  await startPage();
  await service.latest.answer(grant('session', 30 * MINUTE));
  // The promise either rejects at once or never settles. The first must not stop the logout, and
  // the second is given up after 4000 ms.
  const asked = vi.fn(({ waitOnPromise }) => waitOnPromise(lastWish()));
  auth.onBeforeVoluntaryLogout.sub(asked);

  const logout = auth.logout();
  // Returns without waiting for the first logout and without asking the subscribers again.
  await auth.logout();
  auth.forceRefreshSession();
  await settle();
  // While the logout still waits for the promise that never settles, this failure must not end the
  // session early or leave an error in the final state.
  await service.latest.answer(unknownToken);
  await vi.advanceTimersByTimeAsync(duration);
  await logout;

  expect(asked).toHaveBeenCalledOnce();
  expect(auth.state).toEqual({ kind: 'loggedOut' });
  expect([stored, service.openClients, vi.getTimerCount()]).toEqual([undefined, 0, 0]);
});
