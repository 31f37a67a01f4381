/*
 * Tests how an `AuthSession` obtains, renews and loses its session token, with fake timers and
 * scripted answers. Before each test, a new session is started whose first request is still open;
 * the tests answer it by hand and move the clock. Afterwards the session is disposed of, and no
 * timer or client may be left. A test that replaces `session` therefore has to dispose of the old
 * one itself.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { errorResult, okResult } from '#core/foundation/result.ts';
import { HttpStatusError } from '../client/http-transport.ts';
import { endpoints } from '../endpoints/endpoint-table.ts';
import { AuthSession } from './auth-session.ts';
import { grant, ScriptedService, settle } from './scripted-service.ts';

const SECOND = 1000;
const MINUTE = 60 * SECOND;

const outOfReach = errorResult({ kind: 'NetworkError', error: new TypeError('Failed to fetch') });
const unknownToken = errorResult({ kind: 'NetworkError', error: new HttpStatusError(401) });
const refusal = okResult({ primaryData: { __typename: 'RefreshSessionError', formattedErrorMessage: '""' } });

/**
 * This answer and the next one arrive but can't be used: one has no data, the other reports
 * success without a token.
 */
const malformed = okResult({ primaryData: undefined });
const withoutToken = okResult({ primaryData: { __typename: 'RefreshSessionSuccess', expiry: '1' } });

let service: ScriptedService;
let session: AuthSession;
const page = Object.assign(new EventTarget(), { onLine: true });

beforeEach(async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'] });
  vi.stubGlobal('window', page);
  vi.stubGlobal('navigator', page);
  // `page` is shared by the tests and one of them goes offline, so the flag is reset here.
  page.onLine = true;
  service = new ScriptedService();
  session = await start();
});

async function start(hasWorkedBefore = false) {
  const started = new AuthSession(
    'device token',
    endpoints.DE,
    service.clientFactory,
    service.clientInfo,
    hasWorkedBefore,
  );
  await settle();
  return started;
}

afterEach(() => {
  session.dispose();
  // Has to come before `useRealTimers`, because the count refers to the fake timers.
  expect(vi.getTimerCount()).toBe(0);
  expect(service.openClients).toBe(0);
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

test.each([
  { left: 6 * MINUTE, asks: false, keepsToken: true, afterFailure: 'loggedIn' },
  { left: 4 * MINUTE, asks: true, keepsToken: true, afterFailure: 'loggedIn' },
  { left: 80 * SECOND, asks: true, keepsToken: false, afterFailure: 'requestingSessionToken' },
])(
  'after half a minute, a token valid for $left ms is renewed: $asks',
  async ({ left, asks, keepsToken, afterFailure }) => {
    await service.latest.answer(grant('first', left));
    // Now 330, 210 or 50 s are left. The first token is left alone, the second is being renewed
    // but still usable, and the third isn't handed out any more although it hasn't expired. That
    // is why a failed renewal changes the state only in the third case.
    await vi.advanceTimersByTimeAsync(30 * SECOND);

    expect(service.requests).toHaveLength(asks ? 2 : 1);
    if (asks) expect(service.latest.oldSessionToken).toBe('first');
    expect(session.currentAuthToken).toBe(keepsToken ? 'first' : undefined);
    if (asks) await service.latest.answer(outOfReach);
    expect(session.state.kind).toBe(afterFailure);
  },
);

test.each([
  ['a refusal', refusal, { kind: 'SessionConnectionError' }],
  ['an unknown device token', unknownToken, { kind: 'AuthError', details: 'InvalidToken' }],
  ['no answer', outOfReach, { kind: 'CouldNotReachServer' }],
  ['a malformed answer', malformed, { kind: 'InternalError' }],
  ['an answer without a token', withoutToken, { kind: 'InternalError' }],
])('%s ends a new session and rejects its waiting requests', async (_case, answer, error) => {
  const request = session.getOrRetrieveAuthToken();
  // The handler is attached before the answer arrives. Otherwise the rejection could be reported
  // as unhandled.
  const failed = expect(request).rejects.toThrow('Authentication Error');
  await service.latest.answer(answer);
  expect(session.state).toMatchObject({ kind: 'error', error });
  await failed;
});

test('a forced renewal is repeated until the network is back, and requests wait for its token', async () => {
  await service.latest.answer(grant('first', 30 * MINUTE));
  session.forceRefreshSession();
  // Joins the renewal that is already under way: the two requests below are the first one and a
  // single renewal.
  session.forceRefreshSession();
  await settle();
  expect(service.requests).toHaveLength(2);
  // A forced renewal doesn't name the old token, unlike one that is due because the token expires
  // soon.
  expect(service.latest.oldSessionToken).toBeUndefined();

  const request = session.getOrRetrieveAuthToken();
  page.onLine = false;
  vi.stubGlobal('fetch', () => Promise.reject(new TypeError('Failed to fetch')));
  await service.latest.answer(outOfReach);
  // While the page is offline and `fetch` fails, even five minutes bring no further request. The
  // `online` event below triggers it.
  await vi.advanceTimersByTimeAsync(5 * MINUTE);
  expect(service.requests).toHaveLength(2);

  page.onLine = true;
  page.dispatchEvent(new Event('online'));
  await settle();
  await service.latest.answer(grant('second', 30 * MINUTE));
  await expect(request).resolves.toBe('second');
});

test.each([-180 * MINUTE, 30 * SECOND])(
  'a token that seems to be valid for %s ms, because the clock is ahead, is used for five minutes',
  async left => {
    await service.latest.answer(grant('first', left));
    // By its expiry alone, neither token would be usable; above, one with 50 s left is withheld. A
    // new one would look just as short-lived by this clock, so the session uses what it has
    // received instead of asking again and again.
    await expect(session.getOrRetrieveAuthToken()).resolves.toBe('first');
    expect(service.requests).toHaveLength(1);
    await vi.advanceTimersByTimeAsync(5 * MINUTE + 30 * SECOND);
    expect(service.requests).toHaveLength(2);
  },
);

test('a session survives a night in standby and a network that returns a minute late', async () => {
  await service.latest.answer(grant('evening', 30 * MINUTE));
  // Moves the clock by eight hours without running any timers, as in standby. The token for 30
  // minutes has long expired when the timers continue.
  vi.setSystemTime(Date.now() + 8 * 60 * MINUTE);
  await vi.advanceTimersByTimeAsync(30 * SECOND);
  await service.latest.answer(outOfReach);
  await vi.advanceTimersByTimeAsync(MINUTE);
  await service.latest.answer(grant('morning', 30 * MINUTE));
  expect(session.currentAuthToken).toBe('morning');
});

test.each([
  ['no answer', outOfReach],
  ['a malformed answer', malformed],
])('after %s, a stored login is kept and tried again', async (_case, answer) => {
  session.dispose();
  session = await start(true);
  // The same answers end a session that hasn't worked before, as tested above.
  await service.latest.answer(answer);
  expect(session.state).toMatchObject({ initial: true, isOutOfReach: true });
  await vi.advanceTimersByTimeAsync(SECOND);
  await service.latest.answer(grant('first', 30 * MINUTE));
  expect(session.currentAuthToken).toBe('first');
});

test("requests don't wait for a session that has ended", async () => {
  // The first request is still unanswered, so this one waits until `dispose` rejects it.
  const failed = expect(session.getOrRetrieveAuthToken()).rejects.toThrow('Authentication Error');
  session.dispose();
  await failed;
});
