import { ModuleDefinition } from '#core/modules/module-definition.ts';
import { $InternalAdsService } from '../service-ids.ts';

/** Becomes known when a member sees advertising. */
export const internalAdsModule = new ModuleDefinition({
  name: 'InternalAdsModule',
  providedServices: { $InternalAdsService },
  load: { from: () => import('./register-internal-ads.ts') },
});
