import { afterEach, expect, test, vi } from 'vitest';
import { AuthTokenProvider } from '../auth/auth-token-provider.ts';
import { endpoints } from '../endpoints/endpoint-table.ts';
import { hasMurvelsPlusChanged } from '../operations/user-data.ts';
import { Mv3ApolloClientFactory } from './client-factory.ts';

afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

test('a socket that a tunnel keeps from opening is given up for another one', async () => {
  vi.useFakeTimers();
  let sockets = 0;
  vi.stubGlobal('window', new EventTarget());
  vi.stubGlobal(
    'WebSocket',
    class {
      static readonly CONNECTING = 0;
      static readonly OPEN = 1;
      static readonly CLOSING = 2;
      static readonly CLOSED = 3;
      constructor() {
        sockets++;
      }
      close() {}
    },
  );
  const client = new Mv3ApolloClientFactory().createClient({
    endpoint: endpoints.DE,
    authTokenProvider: AuthTokenProvider.empty,
    withSubscriptionClient: true,
  });
  client.subscribeToPrimaryData(hasMurvelsPlusChanged);
  await vi.advanceTimersByTimeAsync(19_000);
  expect(sockets).toBe(1);
  await vi.advanceTimersByTimeAsync(2000);
  expect(sockets).toBe(2);

  client.dispose();
  await vi.advanceTimersByTimeAsync(0);
  expect(vi.getTimerCount()).toBe(0);
});
