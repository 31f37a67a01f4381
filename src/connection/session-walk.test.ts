/*
 * Runs the real client against a local service in a child process and walks one member through a
 * whole session. The test steers the service through `control`: it shortens token lifetimes, moves
 * the clock, drops sockets and ends sessions. The client is then observed from two sides, by its
 * own state and events and by the connections the service reports. The steps build on each other,
 * since the expected number of reconnections keeps growing and the open handles are compared with
 * those from before the login.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { ControlClient } from '#local-service/control-client.ts';
import { installFakePage } from '#testing/fake-page.ts';
import type { AuthenticatedClientService } from './client/authenticated-client-service.ts';

const MINUTE = 60_000;

let service: ChildProcess;
let origin: string;
let control: ControlClient;

/** The service runs in its own process, so that all open handles in this one belong to the client. */
beforeAll(async () => {
  // The standard output is piped because the address of the service is read from it. Errors of the
  // service go straight to the output of the test.
  service = spawn(process.execPath, ['--import', 'tsx', 'local-service/main.ts'], {
    env: { ...process.env, PORT: '0' },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  origin = await new Promise((resolve, reject) => {
    // Fails at once if the process ends early, instead of waiting for the time limit. After the
    // address has been found, the promise is settled and a later exit changes nothing here.
    service.once('exit', () => reject(new Error('The local service did not start')));
    service.stdout?.on('data', text => {
      // Output without an address gives no match, and the empty array then leaves `address`
      // undefined until a later chunk contains one.
      const [address] = /http:\S+/.exec(String(text)) ?? [];
      if (address) resolve(address);
    });
  });
  control = new ControlClient(origin);
}, 30_000);

afterAll(() => void service.kill());

/** Starts the whole client except for its user interface. */
async function startClient() {
  // Loaded here and not at the top, so that these modules run after the test has installed the
  // fake page. A static import would evaluate them before it.
  const { createAppContainer } = await import('#core/modules/module-service.ts');
  const { registerStorage, registerAnalytics } = await import('#core/register-core-services.ts');
  const { $Environment, $NativeShell } = await import('#core/service-ids.ts');
  const { SimulatedPhone } = await import('#core/native/simulated-phone.ts');
  const { Environment } = await import('#core/environment/environment.ts');
  const { NativeInterface } = await import('#core/environment/native-interface.ts');
  const { AppHistory } = await import('#core/environment/app-history.ts');
  const { registerSessionServices } = await import('./session-services.ts');
  const { UserService } = await import('./user/user-service.ts');
  const { OnlineStatusService } = await import('./user/online-status-service.ts');
  const { UserOnlineStatusService } = await import('./user/user-online-status-service.ts');
  const { IpDetectionService } = await import('./ip-detection/ip-detection-service.ts');
  const ids = await import('./service-ids.ts');

  const { shell } = new SimulatedPhone('web');
  const container = createAppContainer([]);
  const { globalScope, loggedInScope } = container;
  globalScope.bind($NativeShell).toConstant(shell);
  globalScope.bind($Environment).toConstant(new Environment(new NativeInterface(shell, new AppHistory())));
  registerStorage(container);
  registerAnalytics(container);
  registerSessionServices(container);
  loggedInScope.bind(ids.$UserService).toSingletonAutostart(UserService);
  loggedInScope.bind(ids.$OnlineStatusService).toSingletonAutostart(OnlineStatusService);
  loggedInScope.bind(ids.$UserOnlineStatusService).toSingleton(UserOnlineStatusService);
  loggedInScope.bind(ids.$IpDetectionService).toSingletonAutostart(IpDetectionService);
  // Must come after all bindings, including those for the logged-in scope above.
  container.activateAutostartServices();
  return { container, ids };
}

/**
 * In alphabetical order, because the names reported by the service are sorted before the
 * comparison.
 */
const subscriptions = ['HasMurvelsPlusChanged', 'MultipleUserOnlineUpdated', 'UserMurvelUpdated'];

/** Checks that there is exactly one socket with one of each subscription. */
async function waitForWholeConnection(connection: AuthenticatedClientService) {
  await vi.waitFor(async () => {
    expect(connection.connectionState).toBe('Authorized');
    const open = await control.order('connections', {});
    // The outer array has one element, so a second socket left over from a reconnection fails the
    // check just like a missing or doubled subscription.
    expect(open.map(socket => socket.subscriptions.sort())).toEqual([subscriptions]);
  }, 5000);
}

test('a session survives outages, expired tokens and standby, and leaves nothing open after the logout', async () => {
  // The outages below are deliberate, so the errors they log would only clutter the output.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const page = installFakePage(origin);
  const { container, ids } = await startClient();
  const auth = container.getService(ids.$AuthService);
  // The client has to settle first. Otherwise handles from its start could be missing in the
  // baseline that both logouts are compared with.
  await vi.waitUntil(() => auth.state.kind === 'loggedOut');
  const beforeLogin = page.open;

  // A token with this lifetime is renewed at once. The first query for the current member fails.
  await control.order('sessions', { life: 4 * MINUTE });
  // Has to be ordered before the login, which leads to this query.
  await control.order('fault', { operation: 'GetCurrentUserNick', status: 503 });
  await auth.login(container.getService(ids.$CurrentEndpointStore).currentEndpoint, 'Anna', 'murvels');
  const users = container.getService(ids.$UserService);
  expect((await users.getCurrentUser()).nick).toBe('Anna');
  container.getService(ids.$UserOnlineStatusService).subscribeToOnlineStatus('1002');

  const connection = container.getService(ids.$AuthenticatedClientService);
  // Counts reconnections from here to the end. The first connection isn't one of them, as the
  // check for no calls further down shows.
  const onReconnected = vi.fn();
  connection.onReconnected.sub(onReconnected);
  await waitForWholeConnection(connection);

  // The next renewal sends the new token over the open socket, so the old one can expire without a disconnection.
  await control.order('sessions', { life: 60 * MINUTE });
  await users.getUserIdFromNick('Ben');
  const { sessionTokenProvider } = auth.expectLoggedInState();
  // Tells the two tokens apart: the old one lives for 4 minutes and stays below this limit of 30,
  // the new one lives for 60 and exceeds it.
  const lateExpiry = Date.now() + 30 * MINUTE;
  await vi.waitUntil(() => {
    const { state } = sessionTokenProvider;
    return state.kind === 'loggedIn' && state.sessionTokenInfo.expiry.getTime() > lateExpiry;
  });
  // Ten minutes are past the end of the old token but well within the lifetime of the new one.
  await control.order('clock', { offset: 10 * MINUTE });
  // A disconnection that doesn't happen can't be waited for, so this leaves some time in which it
  // would show up.
  await new Promise(resolve => setTimeout(resolve, 1500));
  expect(onReconnected).not.toHaveBeenCalled();

  // Each round waits for its own reconnection before the next drop. With all of them dropped at
  // once, a lost reconnection could go unnoticed.
  for (let drop = 1; drop <= 20; drop++) {
    await control.order('sockets', { drop: true });
    await vi.waitFor(() => expect(onReconnected).toHaveBeenCalledTimes(drop), 5000);
  }
  await waitForWholeConnection(connection);

  // The service ends the session while the socket is open, and again while it is disconnected.
  await control.order('sessions', { end: 'Anna' });
  // 20 drops plus this one.
  await vi.waitFor(() => expect(onReconnected).toHaveBeenCalledTimes(21), 5000);
  const onMurvels = vi.fn();
  users.addMurvelAmountChangedListener(onMurvels);
  // Ordered before the session ends, so that the client can't reconnect right away and the change
  // of the amount below falls into the gap.
  await control.order('sockets', { refuse: 700 });
  await control.order('sessions', { end: 'Anna' });
  await control.order('member', { nick: 'Anna', change: { murvelAmount: 1500 } });
  await vi.waitFor(() => expect(onReconnected).toHaveBeenCalledTimes(22), 5000);
  await waitForWholeConnection(connection);

  // The amount changed while no socket was open, so the client has to catch up after reconnecting.
  // Comparing all calls also shows that listeners are told once and not repeatedly.
  await vi.waitFor(() => expect(onMurvels.mock.calls).toEqual([[1500]]));
  // This change happens with the connection restored and shows that the subscription delivers
  // again.
  await control.order('member', { nick: 'Anna', change: { murvelAmount: 1600 } });
  await vi.waitFor(() => expect(onMurvels).toHaveBeenLastCalledWith(1600));

  await auth.logout();
  await vi.waitFor(() => expect(page.open).toEqual(beforeLogin));
  expect(await control.order('connections', {})).toEqual([]);
  // The token is gone from the storage, while the nick stays there after the logout.
  expect([localStorage.getItem('mvJwt'), localStorage.getItem('lastLoggedInNick')]).toEqual([null, 'Anna']);

  // A logout before the socket has opened leaves nothing open either.
  await auth.login(container.getService(ids.$CurrentEndpointStore).currentEndpoint, 'Anna', 'murvels');
  await auth.logout();
  await vi.waitFor(() => expect(page.open).toEqual(beforeLogin));
}, 30_000);
