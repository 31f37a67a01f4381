import type { Mv3Container } from '#core/container/mv3-container.ts';
import { $HappyMomentService } from '../service-ids.ts';
import { HappyMomentService } from './happy-moment-service.ts';

export function registerServices({ loggedInScope }: Mv3Container): void {
  loggedInScope.bind($HappyMomentService).toSingletonAutostart(HappyMomentService);
}
