import { onTestFinished, vi } from 'vitest';
import { getCurrentUserNick } from '#connection/operations/user-data.ts';
import {
  $AuthenticatedClientService,
  $AuthService,
  $IgnoreService,
  $LastLoginStorage,
  $UserOnlineStatusService,
  $UserService,
} from '#connection/service-ids.ts';
import { IgnoreService } from '#connection/user/ignore-service.ts';
import { UserOnlineStatusService } from '#connection/user/user-online-status-service.ts';
import { UserService } from '#connection/user/user-service.ts';
import type { Dependency, InjectableClass } from '#core/container/dependencies.ts';
import type { ServiceId } from '#core/container/service-id.ts';
import { AppHistory } from '#core/environment/app-history.ts';
import { Environment } from '#core/environment/environment.ts';
import { NativeInterface } from '#core/environment/native-interface.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { createAppContainer } from '#core/modules/module-service.ts';
import type { ShellPlatform } from '#core/native/native-shell.ts';
import { SimulatedPhone } from '#core/native/simulated-phone.ts';
import { registerAnalytics, registerMessages, registerStorage } from '#core/register-core-services.ts';
import { $Environment, $NativeShell } from '#core/service-ids.ts';
import { registerSnackbarService, type SnackbarData } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { ScriptedConnection } from './scripted-connection.ts';

interface TestClientOptions {
  readonly platform?: ShellPlatform;
  /** The current time; a Monday at noon by default. */
  readonly now?: string;
}

/**
 * Starts a client without a screen, with the German member Anna logged in. The service, the phone and the clock are
 * controlled by the test. Texts, storage, cache and the user record are the real ones.
 */
export function startTestClient({ platform = 'web', now = '2024-06-10T12:00' }: TestClientOptions = {}) {
  vi.useFakeTimers({
    toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'],
    now: new Date(now),
  });
  stubPage();

  const connection = new ScriptedConnection();
  connection.answer(getCurrentUserNick, { id: '1', nick: 'Anna', gender: 'FEMALE' });
  const phone = new SimulatedPhone(platform);
  const container = createAppContainer([]);
  const { globalScope, loggedInScope } = container;
  globalScope.bind($NativeShell).toConstant(phone.shell);
  globalScope
    .bind($Environment)
    .toDynamicSingleton({}, () => new Environment(new NativeInterface(phone.shell, new AppHistory())));
  for (const register of [registerStorage, registerMessages, registerAnalytics, registerSnackbarService]) {
    register(container);
  }
  const beforeLogout = new EventEmitter();
  globalScope.bind($AuthService).toConstant({ onBeforeVoluntaryLogout: beforeLogout } as never);
  globalScope.bind($LastLoginStorage).toConstant({ setLastUsedNick: () => {} } as never);
  loggedInScope.bind($AuthenticatedClientService).toConstant(connection.service);
  loggedInScope.bind($IgnoreService).toSingleton(IgnoreService);
  loggedInScope.bind($UserService).toSingleton(UserService);
  loggedInScope.bind($UserOnlineStatusService).toSingleton(UserOnlineStatusService);
  container.setLoggedInState(true);

  const snackbars: SnackbarData[] = [];
  container.getService($SnackbarService).onSnackbar.sub(snackbar => snackbars.push(snackbar));

  const made: unknown[] = [];
  onTestFinished(() => {
    for (const service of made) if (Disposable.is(service)) service.dispose();
    container.setLoggedInState(false);
    vi.useRealTimers();
    vi.unstubAllGlobals();
  });

  return {
    container,
    connection,
    phone,
    /** The snackbars shown so far. */
    snackbars,

    /** Advances the clock, and runs everything that is due. */
    pass: (ms: number) => vi.advanceTimersByTimeAsync(ms),

    /** Replaces a service with the given members. */
    provide<TService>(id: ServiceId<TService>, service: Partial<NoInfer<TService>>): void {
      loggedInScope.rebind(id).toConstant(service as TService);
    },

    /** Creates a service or a component's model with its dependencies. */
    make<TService, TList extends readonly Dependency[]>(Class: InjectableClass<TService, TList>): TService {
      const service = container.createSubContainer().container.construct(Class as InjectableClass<TService>);
      made.push(service);
      return service;
    },
  };
}

/** Provides the few browser globals that services use. */
function stubPage(): void {
  const items = new Map<string, string>();
  const page = new EventTarget();
  vi.stubGlobal('window', page);
  vi.stubGlobal('document', Object.assign(new EventTarget(), { cookie: '', hidden: false }));
  vi.stubGlobal('location', new URL('http://localhost'));
  vi.stubGlobal('navigator', { language: 'de', onLine: true });
  vi.stubGlobal('localStorage', {
    getItem: (id: string) => items.get(id) ?? null,
    setItem: (id: string, text: string) => items.set(id, text),
    removeItem: (id: string) => items.delete(id),
  });
}
