/*
 * Registers the classes behind the login, the connection and the endpoints under their service
 * ids. Services in the global scope exist independently of a login, those in the logged-in scope
 * belong to one. Autostart services are started by the container without being requested, while
 * the others are there for whoever asks for them. All bindings have to be in place before the
 * container activates the autostart services.
 */
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { AuthService } from './auth/auth-service.ts';
import { DeviceTokenStore } from './auth/device-token-store.ts';
import { FirstLoginStorage } from './auth/first-login-storage.ts';
import { LastLoginStorage } from './auth/last-login-storage.ts';
import { CheckSystemTimeService } from './check-system-time-service.ts';
import { AuthenticatedClientService } from './client/authenticated-client-service.ts';
import { Mv3ApolloClientFactory } from './client/client-factory.ts';
import { ClientInfoStore } from './client-info/client-info-store.ts';
import { AllowedServerAccessStore } from './endpoints/allowed-server-access-store.ts';
import { CurrentEndpointStore } from './endpoints/current-endpoint-store.ts';
import { EndpointProvider } from './endpoints/endpoint-provider.ts';
import { LoggedInContainerBridge } from './logged-in-container-bridge.ts';
import { LoggedInModuleLoader } from './logged-in-module-loader.ts';
import {
  $AllowedServerAccessStore,
  $AuthenticatedClientService,
  $AuthService,
  $CheckSystemTimeService,
  $ClientInfoStore,
  $CurrentEndpointStore,
  $DeviceTokenStore,
  $EndpointProvider,
  $FirstLoginStorage,
  $LastLoginStorage,
  $LoggedInContainerBridge,
  $LoggedInModuleLoader,
  $Mv3ApolloClientFactory,
} from './service-ids.ts';

/**
 * Binds the services for the login. The order matters: services that start earlier are also notified of a login
 * earlier.
 */
export function registerSessionServices({ globalScope, loggedInScope }: Mv3Container): void {
  // Bound to the login and not to the app, so a service in the global scope can't count on it
  // while nobody is logged in.
  loggedInScope.bind($AuthenticatedClientService).toSingleton(AuthenticatedClientService);
  globalScope.bind($AuthService).toSingleton(AuthService);
  globalScope.bind($Mv3ApolloClientFactory).toSingleton(Mv3ApolloClientFactory);
  globalScope.bind($EndpointProvider).toSingleton(EndpointProvider);
  globalScope.bind($CurrentEndpointStore).toSingleton(CurrentEndpointStore);
  globalScope.bind($DeviceTokenStore).toSingleton(DeviceTokenStore);
  // The first of the global autostart services, followed by the module loader and the storage of
  // the last login. Keep these three in this order when adding another one.
  globalScope.bind($LoggedInContainerBridge).toSingletonAutostart(LoggedInContainerBridge);
  globalScope.bind($LoggedInModuleLoader).toSingletonAutostart(LoggedInModuleLoader);
  // The one autostart service here that needs a login. Those that callers bind to the same scope
  // afterwards come after it.
  loggedInScope.bind($CheckSystemTimeService).toSingletonAutostart(CheckSystemTimeService);
  globalScope.bind($LastLoginStorage).toSingletonAutostart(LastLoginStorage);
  globalScope.bind($ClientInfoStore).toSingleton(ClientInfoStore);
  globalScope.bind($AllowedServerAccessStore).toSingleton(AllowedServerAccessStore);
  globalScope.bind($FirstLoginStorage).toSingleton(FirstLoginStorage);
}
