import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AuthTokenProvider } from '../auth/auth-token-provider.ts';
import { endpoints } from '../endpoints/endpoint-table.ts';
import { hasMurvelsPlusChanged } from '../operations/user-data.ts';
import { type AuthenticatedMv3Client, Mv3ApolloClientFactory } from './client-factory.ts';

/** Simulates the client's end of a WebSocket. */
class FakeSocket {
  static readonly CONNECTING = 0;
  static readonly OPEN = 1;
  static readonly CLOSING = 2;
  static readonly CLOSED = 3;
  readonly OPEN = FakeSocket.OPEN;
  readyState = FakeSocket.CONNECTING;
  onopen = () => {};
  onmessage = (_event: { data: string }) => {};

  constructor() {
    sockets.push(this);
  }

  async open() {
    this.readyState = FakeSocket.OPEN;
    await this.onopen();
    this.say('connection_ack');
    await vi.advanceTimersByTimeAsync(0);
    this.say('pong');
  }

  say(type: string) {
    this.onmessage({ data: JSON.stringify({ type }) });
  }

  send() {}
  close() {}
}

let sockets: FakeSocket[];
let client: AuthenticatedMv3Client;

beforeEach(async () => {
  sockets = [];
  vi.useFakeTimers();
  vi.stubGlobal('window', new EventTarget());
  vi.stubGlobal('WebSocket', FakeSocket);
  client = new Mv3ApolloClientFactory().createClient({
    endpoint: endpoints.DE,
    authTokenProvider: AuthTokenProvider.empty,
    withSubscriptionClient: true,
  });
  client.subscribeToPrimaryData(hasMurvelsPlusChanged);
  await vi.advanceTimersByTimeAsync(0);
});

afterEach(async () => {
  client.dispose();
  await vi.advanceTimersByTimeAsync(0);
  expect(vi.getTimerCount()).toBe(0);
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

test("replaces a socket that doesn't open", async () => {
  await vi.advanceTimersByTimeAsync(19_000);
  expect(sockets).toHaveLength(1);
  await vi.advanceTimersByTimeAsync(2000);
  expect(sockets).toHaveLength(2);
});

test.each([
  ['sends nothing for 3 s after the network is back is replaced', () => {}, 2],
  ['sends anything within 3 s is kept', () => sockets[0]!.say('ping'), 1],
])('a socket that %s', async (_what, answer, expected) => {
  await sockets[0]!.open();
  await vi.advanceTimersByTimeAsync(18_500);
  window.dispatchEvent(new Event('online'));
  // Neither the regular check after 20 s nor another call extends the time limit.
  await vi.advanceTimersByTimeAsync(2000);
  client.checkLine();
  answer();
  await vi.advanceTimersByTimeAsync(900);
  expect(sockets).toHaveLength(1);
  await vi.advanceTimersByTimeAsync(200);
  expect(sockets).toHaveLength(expected);
});
