import type { Mv3Container } from '#core/container/mv3-container.ts';
import { $FeatureFlagsService } from '../service-ids.ts';
import { FeatureFlagsService } from './feature-flags-service.ts';

export function registerServices({ loggedInScope }: Mv3Container): void {
  loggedInScope.bind($FeatureFlagsService).toSingleton(FeatureFlagsService);
}
