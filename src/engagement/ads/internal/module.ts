import { ModuleDefinition } from '#core/modules/module-definition.ts';
import { $InternalAdsService } from '../service-ids.ts';

/** Added to the known modules once a member sees ads. */
export const internalAdsModule = new ModuleDefinition({
  name: 'InternalAdsModule',
  providedServices: { $InternalAdsService },
  load: { from: () => import('./register-internal-ads.ts') },
});
