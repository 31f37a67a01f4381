/*
 * Checks when the service reports the member as online or offline. The fake client records both
 * mutations in `sent`, in the order of the calls, and replies to a ping with the current `answer`.
 * Time is simulated, so that a minute between two pings passes at once. A plain event target
 * stands in for the window, and a simulated phone delivers the changes between foreground and
 * background.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { okResult } from '#core/foundation/result.ts';
import { SimulatedPhone } from '#core/native/simulated-phone.ts';
import type { AuthService } from '../auth/auth-service.ts';
import type { AuthenticatedClientService } from '../client/authenticated-client-service.ts';
import type { ClientInfoStore } from '../client-info/client-info-store.ts';
import { OnlineStatusService } from './online-status-service.ts';

const page = new EventTarget();
const phone = new SimulatedPhone('web');
let sent: string[];
let answer: object;
let service: OnlineStatusService;
const forceRefreshSession = vi.fn();

beforeEach(async () => {
  // Just the timeouts are faked. Promises keep running normally.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  vi.stubGlobal('window', page);
  sent = [];
  answer = { __typename: 'KeepOnlineSuccess' };
  const connection = {
    currentMv3Client: {
      mutateWithResultPromise: async () => {
        sent.push('online');
        return okResult(answer);
      },
      mutate: async () => {
        sent.push('offline');
        return okResult(undefined);
      },
    },
  };
  service = new OnlineStatusService(
    connection as unknown as AuthenticatedClientService,
    { onBeforeVoluntaryLogout: new EventEmitter(), forceRefreshSession } as unknown as AuthService,
    { getClientState: async () => 'Active' } as unknown as ClientInfoStore,
    phone.shell,
  );
  // Lets the first ping from the constructor finish, so each test starts with `sent` containing
  // one "online".
  await vi.advanceTimersByTimeAsync(0);
});

// The service is disposed first, because it removes its listener from `window`, which must still
// be the fake page then.
afterEach(() => {
  service.dispose();
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

test('keeps the member online, and renews an expired session', async () => {
  // Set after the first ping has succeeded, so it affects the second one, which is due after 60
  // seconds: nothing new at 59, a ping and a renewal at 60.
  answer = { __typename: 'KeepOnlineError', reason: 'SessionInvalid' };
  await vi.advanceTimersByTimeAsync(59_000);
  expect([sent.length, forceRefreshSession.mock.calls.length]).toEqual([1, 0]);
  await vi.advanceTimersByTimeAsync(1000);
  expect([sent.length, forceRefreshSession.mock.calls.length]).toEqual([2, 1]);
});

test('a page that is closed stays offline although it also goes to the background, and is online again when it returns', async () => {
  page.dispatchEvent(new Event('beforeunload'));
  // Without the flag for leaving, this would send another "online" after the "offline".
  phone.emit('app.onActiveChange', false);
  await vi.advanceTimersByTimeAsync(0);
  expect(sent).toEqual(['online', 'offline']);
  phone.emit('app.onActiveChange', true);
  await vi.advanceTimersByTimeAsync(0);
  expect(sent).toEqual(['online', 'offline', 'online']);
});
