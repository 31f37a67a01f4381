/*
 * Binds AdsService as a singleton of the logged-in scope, under the id that adsModule provides.
 */
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { AdsService } from './ads-service.ts';
import { $AdsService } from './service-ids.ts';

export function registerServices({ loggedInScope }: Mv3Container): void {
  loggedInScope.bind($AdsService).toSingleton(AdsService);
}
