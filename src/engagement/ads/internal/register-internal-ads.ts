/*
 * Binds the internal ads service as a singleton of the logged-in scope, once its module is loaded.
 */
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { $InternalAdsService } from '../service-ids.ts';
import { InternalAdsService } from './internal-ads-service.ts';

export function registerServices({ loggedInScope }: Mv3Container): void {
  loggedInScope.bind($InternalAdsService).toSingleton(InternalAdsService);
}
