import type { Mv3Container } from '#core/container/mv3-container.ts';
import type { AuthService } from './auth/auth-service.ts';
import type { CurrentEndpointStore } from './endpoints/current-endpoint-store.ts';
import { $AuthService, $CurrentEndpointStore, $DeviceTokenStore } from './service-ids.ts';

/** For code without access to the container, such as uploads. Set once before the first screen is shown. */
export let startupEndpointStore: CurrentEndpointStore;
export let startupAuthService: AuthService;

export function initStartupServices(container: Mv3Container): void {
  startupEndpointStore = container.getService($CurrentEndpointStore);
  container.getService($DeviceTokenStore);
  startupAuthService = container.getService($AuthService);
}
