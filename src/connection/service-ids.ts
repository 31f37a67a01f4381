import { defineServiceId } from '#core/container/service-id.ts';
import type { AuthService } from './auth/auth-service.ts';
import type { DeviceTokenStore } from './auth/device-token-store.ts';
import type { FirstLoginStorage } from './auth/first-login-storage.ts';
import type { LastLoginStorage } from './auth/last-login-storage.ts';
import type { CheckSystemTimeService } from './check-system-time-service.ts';
import type { AuthenticatedClientService } from './client/authenticated-client-service.ts';
import type { Mv3ApolloClientFactory } from './client/client-factory.ts';
import type { ClientInfoStore } from './client-info/client-info-store.ts';
import type { AllowedServerAccessStore } from './endpoints/allowed-server-access-store.ts';
import type { CurrentEndpointStore } from './endpoints/current-endpoint-store.ts';
import type { EndpointProvider } from './endpoints/endpoint-provider.ts';
import type { IpDetectionService } from './ip-detection/ip-detection-service.ts';
import type { LoggedInContainerBridge } from './logged-in-container-bridge.ts';
import type { LoggedInModuleLoader } from './logged-in-module-loader.ts';
import type { IgnoreService } from './user/ignore-service.ts';
import type { OnlineStatusService } from './user/online-status-service.ts';
import type { UserDataComponents } from './user/user-data-components.tsx';
import type { UserOnlineStatusService } from './user/user-online-status-service.ts';
import type { UserService } from './user/user-service.ts';

export const $EndpointProvider = defineServiceId<EndpointProvider>('$EndpointProvider');
export const $CurrentEndpointStore = defineServiceId<CurrentEndpointStore>('$CurrentEndpointStore');
export const $AllowedServerAccessStore = defineServiceId<AllowedServerAccessStore>('$AllowedServerAccessStore');

export const $AuthService = defineServiceId<AuthService>('$AuthService');
export const $DeviceTokenStore = defineServiceId<DeviceTokenStore>('$DeviceTokenStore');
export const $LastLoginStorage = defineServiceId<LastLoginStorage>('$LastLoginStorage');
export const $FirstLoginStorage = defineServiceId<FirstLoginStorage>('$FirstLoginStorage');
export const $ClientInfoStore = defineServiceId<ClientInfoStore>('$ClientInfoStore');

export const $Mv3ApolloClientFactory = defineServiceId<Mv3ApolloClientFactory>('$Mv3ApolloClientFactory');
/** Available while a member is logged in. */
export const $AuthenticatedClientService = defineServiceId<AuthenticatedClientService>('$AuthenticatedClientService');
export const $CheckSystemTimeService = defineServiceId<CheckSystemTimeService>('$CheckSystemTimeService');

export const $LoggedInContainerBridge = defineServiceId<LoggedInContainerBridge>('$LoggedInContainerBridge');
export const $LoggedInModuleLoader = defineServiceId<LoggedInModuleLoader>('$LoggedInModuleLoader');

export const $UserService = defineServiceId<UserService>('$UserService');
export const $OnlineStatusService = defineServiceId<OnlineStatusService>('$OnlineStatusService');
export const $UserOnlineStatusService = defineServiceId<UserOnlineStatusService>('$UserOnlineStatusService');
export const $UserDataComponents = defineServiceId<UserDataComponents>('$UserDataComponents');
export const $IgnoreService = defineServiceId<IgnoreService>('$IgnoreService');

export const $IpDetectionService = defineServiceId<IpDetectionService>('$IpDetectionService');
