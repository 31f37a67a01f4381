/*
 * Binds the promotion service within the logged-in scope and starts it without waiting for a
 * consumer.
 */
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { PromotionService } from './promotion-service.ts';
import { $PromotionService } from './service-ids.ts';

export function registerServices({ loggedInScope }: Mv3Container): void {
  loggedInScope.bind($PromotionService).toSingletonAutostart(PromotionService);
}
