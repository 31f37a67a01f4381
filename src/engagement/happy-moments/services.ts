/*
 * Binds the happy moment service to start by itself: its work begins in the constructor, not with
 * a call from elsewhere.
 */
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { HappyMomentService } from './happy-moment-service.ts';
import { $HappyMomentService } from './service-ids.ts';

export function registerServices({ loggedInScope }: Mv3Container): void {
  loggedInScope.bind($HappyMomentService).toSingletonAutostart(HappyMomentService);
}
