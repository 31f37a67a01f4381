import { afterEach, expect, test, vi } from 'vitest';
import { AuthTokenProvider } from '../auth/auth-token-provider.ts';
import { refreshSessionToken } from '../auth/refresh-session-token.ts';
import { endpoints } from '../endpoints/endpoint-table.ts';
import { ignore, userIsOnline } from '../operations/user-data.ts';
import { Mv3ApolloClientFactory } from './client-factory.ts';
import type { Mv3Client } from './mv3-client.ts';

afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

test.each<[string, (client: Mv3Client) => PromiseLike<{ isError(): boolean }>, number | undefined]>([
  ['a question', client => client.query(userIsOnline, { id: '1' }), 30_000],
  ['the renewal of the session', client => refreshSessionToken(client, {} as never, undefined), 20_000],
  ['a change', client => client.mutate(ignore, { id: '1' }), undefined],
  ['a change that may be repeated', client => client.mutate(ignore, { id: '1' }, { timeLimit: 30_000 }), 30_000],
])('%s without an answer', async (_what, call, limit) => {
  vi.useFakeTimers();
  const neverAnswer = (_url: string, { signal }: RequestInit) =>
    new Promise((_resolve, reject) => signal?.addEventListener('abort', () => reject(signal.reason)));
  vi.stubGlobal('fetch', neverAnswer);
  const authTokenProvider = AuthTokenProvider.empty;
  const client = new Mv3ApolloClientFactory().createClient({
    endpoint: endpoints.DE,
    authTokenProvider,
    withSubscriptionClient: false,
  });
  let hasFailed: boolean | undefined;
  call(client).then(result => {
    hasFailed = result.isError();
  });
  await vi.advanceTimersByTimeAsync((limit ?? 3_600_000) - 1);
  expect(hasFailed).toBeUndefined();
  await vi.advanceTimersByTimeAsync(1);
  expect(hasFailed).toBe(limit ? true : undefined);
  client.dispose();
});
