import type { Mv3Container } from '#core/container/mv3-container.ts';
import { $IpDetectionService } from '../service-ids.ts';
import { IpDetectionService } from './ip-detection-service.ts';

export function registerServices({ loggedInScope }: Mv3Container): void {
  loggedInScope.bind($IpDetectionService).toSingletonAutostart(IpDetectionService);
}
