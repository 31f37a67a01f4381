import { afterEach, expect, test, vi } from 'vitest';
import { Deferred } from '#core/foundation/deferred.ts';
import type { Result } from '#core/foundation/result.ts';
import { AuthTokenProvider } from '../auth/auth-token-provider.ts';
import { endpoints } from '../endpoints/endpoint-table.ts';
import { ignore, userIsOnline } from '../operations/user-data.ts';
import { repeatable } from './call-context.ts';
import { type CallError, logCallError, UnansweredError } from './call-errors.ts';
import { Mv3ApolloClientFactory } from './client-factory.ts';
import type { Mv3Client } from './mv3-client.ts';

const createClient = (started?: Promise<void>) =>
  new Mv3ApolloClientFactory().createClient({
    endpoint: endpoints.DE,
    authTokenProvider: AuthTokenProvider.empty,
    withSubscriptionClient: false,
    started,
  });

afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  vi.useRealTimers();
});

test.each<[string, (client: Mv3Client) => PromiseLike<{ isError(): boolean }>]>([
  ['a query', client => client.query(userIsOnline, { id: '1' })],
  ['a mutation', client => client.mutate(ignore, { id: '1' })],
])('%s fails after 30 s without an answer', async (_what, call) => {
  vi.useFakeTimers();
  const neverAnswer = (_url: string, { signal }: RequestInit) =>
    new Promise((_resolve, reject) => signal?.addEventListener('abort', () => reject(signal.reason)));
  vi.stubGlobal('fetch', neverAnswer);
  const client = createClient();
  let hasFailed: boolean | undefined;
  call(client).then(result => {
    hasFailed = result.isError();
  });
  await vi.advanceTimersByTimeAsync(29_999);
  expect(hasFailed).toBeUndefined();
  await vi.advanceTimersByTimeAsync(1);
  expect(hasFailed).toBe(true);
  client.dispose();
});

test.each([
  ['a lost connection', 0, () => Promise.reject(new TypeError('Failed to fetch'))],
  ['a service that is down', 1, async () => new Response('', { status: 503 })],
  ['an invalid answer', 1, async () => new Response('<html>')],
])('%s logs %i errors', async (_what, faults, fetch) => {
  vi.stubGlobal('fetch', fetch);
  vi.spyOn(console, 'debug').mockImplementation(() => {});
  const showFault = vi.spyOn(console, 'error').mockImplementation(() => {});
  const result = await createClient().query(userIsOnline, { id: '1' });
  if (result.isError()) logCallError('No answer', result.value);
  expect(showFault).toHaveBeenCalledTimes(faults);
});

test.each<[string, (client: Mv3Client) => PromiseLike<Result<unknown, CallError>>, number]>([
  ['a query', client => client.query(userIsOnline, { id: '1' }), 2],
  ['a change that can be repeated', client => client.mutate(ignore, { id: '1' }, repeatable), 2],
  ['any other change', client => client.mutate(ignore, { id: '1' }), 1],
  ['a change with a longer time limit', client => client.mutate(ignore, { id: '1' }, { timeLimit: 60_000 }), 1],
])('%s is sent %3$i times if the network changes', async (_what, call, times) => {
  vi.useFakeTimers();
  const fetch = vi.fn(() => Promise.reject(new TypeError('Failed to fetch')));
  vi.stubGlobal('fetch', fetch);
  const result = call(createClient());
  await vi.advanceTimersByTimeAsync(1000);
  expect((await result).isError() && (await result).value).toMatchObject({ error: expect.any(UnansweredError) });
  expect(fetch).toHaveBeenCalledTimes(times);
});

test('a query that can wait is sent after the start, unless it has been cancelled', async () => {
  let sent = 0;
  vi.stubGlobal('fetch', async (_url: string, { signal }: { signal: AbortSignal }) => {
    signal.throwIfAborted();
    sent++;
    return new Response('{}');
  });
  const start = new Deferred();
  const client = createClient(start.promise);
  const cancelled = new AbortController();
  const answers = [cancelled, new AbortController()].map(({ signal }) =>
    client.query(userIsOnline, { id: '1' }, 'network-only', { waitsForStart: true, queryDeduplication: false, signal }),
  );
  await new Promise(resolve => setTimeout(resolve));
  expect(sent).toBe(0);
  cancelled.abort();
  start.resolve();
  await Promise.all(answers);
  expect(sent).toBe(1);
});

test.each([
  ['an interrupted answer', new ReadableStream({ start: stream => stream.error(new TypeError('network error')) }), 200],
  ['the error of a gateway', '<html>', 502],
  ['the timeout of a gateway', '<html>', 504],
])("after %s, it isn't known whether a mutation was carried out", async (_what, body, status) => {
  vi.stubGlobal('fetch', async () => new Response(body, { status }));
  const result = await createClient().mutate(ignore, { id: '1' });
  expect(result.isError() && result.value).toMatchObject({ error: expect.any(UnansweredError) });
});
