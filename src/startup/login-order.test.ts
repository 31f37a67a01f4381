import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { $AuthService, $CurrentEndpointStore } from '#connection/service-ids.ts';
import { getMv3Container } from '#core/container/app-container.ts';
import { Container } from '#core/container/container.ts';
import type { InjectableClass } from '#core/container/dependencies.ts';
import { observeEffect } from '#core/container/reactions.ts';
import type { Disposer } from '#core/foundation/disposable.ts';
import { ModuleService } from '#core/modules/module-service.ts';
import { SimulatedPhone } from '#core/native/simulated-phone.ts';
import { type LocalService, startLocalService } from '#local-service/start-local-service.ts';
import { $OverlayService } from '#shell/service-ids.ts';
import { installFakePage } from '#testing/fake-page.ts';

const phone = new SimulatedPhone('android');
vi.mock('#core/native/current-shell.ts', () => ({ getNativeShell: () => phone.shell }));

let service: LocalService;

beforeAll(async () => {
  service = await startLocalService();
  installFakePage(service.origin);
  Object.assign(document, { querySelector: () => null, getElementById: () => null });
}, 90_000);

afterAll(() => service.close());

let timeline: string[] = [];

function takeTimeline(): string[] {
  const taken = timeline;
  timeline = [];
  return taken;
}

/** Adds an entry to the timeline for each call of a method. The method itself still runs. */
function noteCalls(owner: { prototype: object }, method: string, describe: (argument: never) => string | undefined) {
  const original: (...args: unknown[]) => unknown = Reflect.get(owner.prototype, method);
  Reflect.set(owner.prototype, method, function (this: unknown, ...args: unknown[]) {
    const entry = describe(args[0] as never);
    if (entry) timeline.push(entry);
    return original.apply(this, args);
  });
}

/** Adds an entry to the timeline whenever a service with one of these class names is created or disposed. */
function noteServices(names: readonly string[]) {
  const { construct } = Container.prototype;
  Container.prototype.construct = function <T>(this: Container, Class: InjectableClass<T>): T {
    const made = construct.call(this, Class) as T & { dispose?: Disposer };
    if (names.includes(Class.name)) {
      timeline.push(`+ ${Class.name}`);
      made.dispose?.track(() => void timeline.push(`- ${Class.name}`));
    }
    return made;
  };
}

const pageServices = [
  'LoggedInContainerBridge',
  'LoggedInModuleLoader',
  'LastLoginStorage',
  'ScreenService',
  'LoadingScreenService',
  'KeyboardService',
  'LocationPersistor',
  'Mv3Firebase',
  'PushTokenService',
  'DeepLinkingStorage',
];
const loginServices = ['CheckSystemTimeService', 'CoreCommands', 'ViewOverlayProvider', 'ChannelListCommandService'];

test('the steps of the start, a login, a session renewal and a logout keep their order', async () => {
  const { initAppContainer } = await import('./start-up.ts');
  const { AppWithProvidersModel } = await import('./app-with-providers-model.ts');
  const { AppLoadingService } = await import('#shell/app-loading/app-loading-service.ts');
  const { PushTokenService } = await import('#shell/notifications/push-token-service.ts');
  const { DeviceTokenStore } = await import('#connection/auth/device-token-store.ts');
  noteServices([...pageServices, ...loginServices, 'UserService']);
  noteCalls(ModuleService, 'load', ({ name }: { name: string }) =>
    name === 'UserData' ? 'fetches modules' : undefined,
  );
  noteCalls(AppLoadingService, 'init', () => 'gets ready');
  noteCalls(PushTokenService, 'removeLastToken', () => 'withdraws push token');
  noteCalls(DeviceTokenStore, 'clearDeviceToken', () => 'forgets the login');

  initAppContainer();
  expect(takeTimeline()).toEqual(pageServices.map(name => `+ ${name}`));

  const container = getMv3Container();
  const root = container.createSubContainer().container.construct(AppWithProvidersModel);
  observeEffect({ name: 'Note the root view' }, () => void timeline.push(`shows ${root.viewState.kind}`));
  const auth = container.getService($AuthService);
  const logIn = async (nick: string) => {
    await auth.login(container.getService($CurrentEndpointStore).currentEndpoint, nick, 'murvels');
    await vi.waitUntil(() => root.viewState.kind === 'loggedIn', 40_000);
  };
  await vi.waitUntil(() => auth.state.kind === 'loggedOut');
  expect(takeTimeline()).toEqual(['shows loading', 'withdraws push token', 'shows loggedOut']);

  await logIn('Anna');
  const startsOfLogin = loginServices.map(name => `+ ${name}`);
  expect(takeTimeline()).toEqual([
    'shows loading',
    ...startsOfLogin,
    'fetches modules',
    'gets ready',
    '+ UserService',
    'shows loggedIn',
  ]);

  const { sessionTokenProvider: session } = auth.expectLoggedInState();
  auth.forceRefreshSession();
  await vi.waitUntil(() => session.state.kind === 'loggedIn');
  expect(takeTimeline()).toEqual(['gets ready', 'gets ready']);

  const layer = container.getService($OverlayService).showOverlay({ view: null, keepOnLocationChange: true });
  layer.onClosedEvent.one(() => void timeline.push('closes layers'));
  session.dispose.track(() => void timeline.push('ends the session'));
  auth.onBeforeVoluntaryLogout.sub(({ waitOnPromise }) =>
    waitOnPromise(Promise.resolve().then(() => timeline.push('waits for logout handlers'))),
  );
  await auth.logout();
  expect(takeTimeline()).toEqual([
    'waits for logout handlers',
    'ends the session',
    '- CoreCommands',
    'closes layers',
    '- ViewOverlayProvider',
    '- ChannelListCommandService',
    '- UserService',
    'withdraws push token',
    'shows loggedOut',
    'forgets the login',
  ]);

  await logIn('Ben');
  expect(takeTimeline()).toEqual(['shows loading', ...startsOfLogin, '+ UserService', 'gets ready', 'shows loggedIn']);
  await auth.logout();
}, 90_000);
