/*
 * Runs the push service against a simulated phone, and the token service against a stubbed client.
 * Creating the push service is enough to start the permission flow, so those tests run the fake
 * timers until nothing is pending and then look at the outcome. The storage stub keeps its value
 * in `stored`, which the token test reads directly.
 */
import { observable, runInAction } from 'mobx';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Mv3Firebase } from '#core/analytics/mv3-firebase.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { errorResult, okResult } from '#core/foundation/result.ts';
import type { NativeShell } from '#core/native/native-shell.ts';
import { SimulatedPhone } from '#core/native/simulated-phone.ts';
import type { LocalStorage } from '#core/storage/local-storage.ts';
import { PushNotificationsService } from './push-notifications-service.ts';
import { PushTokenService } from './push-token-service.ts';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/**
 * Not reset between tests, so a test that relies on it has to set it first.
 */
let stored: string | undefined;
/**
 * Every key leads to the same entry, since getEntry ignores its argument.
 */
const storage = {
  getEntry: () => ({
    get: () => stored,
    set: (value: string) => {
      stored = value;
    },
    reset: () => {
      stored = undefined;
    },
  }),
} as unknown as LocalStorage;

/**
 * Replaces everything but the phone and Firebase with minimal stubs. Tokens that the service
 * registers are collected in `registered`.
 */
function logIn(shell: NativeShell, registered: string[] = []) {
  const mutate = (_: unknown, { instanceId }: { instanceId: string }) => registered.push(instanceId);
  return new PushNotificationsService(
    { currentMv3Client: { mutate } } as never,
    { onBeforeVoluntaryLogout: new EventEmitter() } as never,
    shell,
    new Mv3Firebase(shell, storage),
    { updateToken: () => {} } as never,
    { registerDeeplinkHandler: () => () => {} } as never,
    {} as never,
    { pushListener: { dispose() {} }, getAndRemoveStoredDeepLink() {} } as never,
  );
}

// `before` is the phone's permission at the start and `after` the one once the dialog was
// requested. `reported` is taken before the dialog, so "prompt" followed by "granted" gives the
// status "granted" but the report "Pending". An unknown answer such as "no idea" is treated like
// "prompt": the member is asked.
test.each([
  { before: 'granted', status: 'granted', reported: 'Granted', asked: 0, registered: ['simulated-token'] },
  { before: 'denied', status: 'denied', reported: 'Rejected', asked: 0, registered: [] },
  {
    before: 'prompt',
    after: 'granted',
    status: 'granted',
    reported: 'Pending',
    asked: 1,
    registered: ['simulated-token'],
  },
  { before: 'prompt', after: 'prompt', status: 'undecided', reported: 'Pending', asked: 1, registered: [] },
  { before: 'no idea', after: 'denied', status: 'denied', reported: 'Pending', asked: 1, registered: [] },
])('if the phone answers $before and then $after, the status is $status', async ({ before, after, ...expected }) => {
  const registered: string[] = [];
  const calls: (readonly unknown[])[] = [];
  const phone = new SimulatedPhone('ios', (name, args) => {
    calls.push([name, ...args]);
    // The answer changes only when the dialog is requested, so the first check still sees
    // `before`.
    if (name === 'push.requestPermission') phone.answer('push.checkPermission', after);
  });
  phone.answer('push.checkPermission', before);
  const service = logIn(phone.shell, registered);
  await vi.runAllTimersAsync();
  // Each call is stored as [name, ...args]. For the user property, index 1 is therefore its key
  // and index 2 its value.
  expect({
    status: service.status,
    reported: calls.find(([, key]) => key === 'Pushstatus')?.[2],
    asked: calls.filter(([name]) => name === 'push.requestPermission').length,
    registered,
  }).toEqual(expected);
});

test("doesn't ask if the device doesn't support push messages", async () => {
  // The own property hides `push` of the simulated shell, while everything else is still inherited
  // from it.
  const shell = Object.create(new SimulatedPhone('web').shell, { push: { value: undefined } });
  const service = logIn(shell);
  await vi.runAllTimersAsync();
  expect(service.status).toBe('dontAskThisSession');
});

test("doesn't ask again in the same session after “later”", async () => {
  const phone = new SimulatedPhone('ios', name => {
    // `service` is already assigned here, because the constructor's flow waits at least once
    // before it requests permission. The status set now has to survive the followPermission call
    // after the dialog.
    if (name === 'push.requestPermission') service.dontAskThisSession();
  });
  const service = logIn(phone.shell);
  await vi.runAllTimersAsync();
  expect(service.status).toBe('dontAskThisSession');
});

test('removes a token as soon as no one is logged in and the service can be reached', async () => {
  const auth = observable({ state: { kind: 'loggedIn' } }, undefined, { deep: false });
  // Creates a new object each time, so setting "loggedOut" twice in a row still counts as a change
  // and starts another removal.
  const setState = (kind: string) => runInAction(() => (auth.state = { kind }));
  let isReachable = false;
  const client = {
    mutate: async () => (isReachable ? okResult({}) : errorResult({})),
    dispose: () => {},
  };
  const tokens = new PushTokenService(storage, { createClient: () => client } as never, {} as never, auth as never);
  const settle = () => vi.runAllTimersAsync();

  tokens.updateToken('token');
  setState('loggedOut');
  await settle();
  // The removal failed, so the token is kept for the next attempt.
  expect(stored).toBe('token');

  // This removal succeeds, but updateToken has cleared tokenToRemove in the meantime. The
  // comparison in removeToken fails and the entry stays.
  isReachable = true;
  setState('loggedOut');
  tokens.updateToken('token'); // the next member registers the token before the answer arrives
  await settle();
  expect(stored).toBe('token');

  // No new registration interferes this time, so the successful removal also clears the stored
  // token.
  setState('loggedOut');
  await settle();
  expect(stored).toBeUndefined();
});
