import { afterEach, expect, test, vi } from 'vitest';
import { AuthTokenProvider } from '../auth/auth-token-provider.ts';
import { refreshSessionToken } from '../auth/refresh-session-token.ts';
import { endpoints } from '../endpoints/endpoint-table.ts';
import { ignore, userIsOnline } from '../operations/user-data.ts';
import { logCallError } from './call-errors.ts';
import { Mv3ApolloClientFactory } from './client-factory.ts';
import type { Mv3Client } from './mv3-client.ts';

const createClient = () =>
  new Mv3ApolloClientFactory().createClient({
    endpoint: endpoints.DE,
    authTokenProvider: AuthTokenProvider.empty,
    withSubscriptionClient: false,
  });

afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  vi.useRealTimers();
});

test.each<[string, (client: Mv3Client) => PromiseLike<{ isError(): boolean }>, number]>([
  ['a question', client => client.query(userIsOnline, { id: '1' }), 30_000],
  ['the renewal of the session', client => refreshSessionToken(client, {} as never, undefined), 20_000],
  ['a change', client => client.mutate(ignore, { id: '1' }), 30_000],
])('%s without an answer', async (_what, call, limit) => {
  vi.useFakeTimers();
  const neverAnswer = (_url: string, { signal }: RequestInit) =>
    new Promise((_resolve, reject) => signal?.addEventListener('abort', () => reject(signal.reason)));
  vi.stubGlobal('fetch', neverAnswer);
  const client = createClient();
  let hasFailed: boolean | undefined;
  call(client).then(result => {
    hasFailed = result.isError();
  });
  await vi.advanceTimersByTimeAsync(limit - 1);
  expect(hasFailed).toBeUndefined();
  await vi.advanceTimersByTimeAsync(1);
  expect(hasFailed).toBe(true);
  client.dispose();
});

test.each([
  ['a lost line', 0, () => Promise.reject(new TypeError('Failed to fetch'))],
  ['a service that is down', 1, async () => new Response('', { status: 503 })],
  ['an answer that is none', 1, async () => new Response('<html>')],
])('%s shows %i faults', async (_what, faults, fetch) => {
  vi.stubGlobal('fetch', fetch);
  vi.spyOn(console, 'debug').mockImplementation(() => {});
  const showFault = vi.spyOn(console, 'error').mockImplementation(() => {});
  const result = await createClient().query(userIsOnline, { id: '1' });
  if (result.isError()) logCallError('No answer', result.value);
  expect(showFault).toHaveBeenCalledTimes(faults);
});
