import { createAppLoadingProvider } from '#core/modules/app-loading-provider.ts';
import { ModuleDefinition } from '#core/modules/module-definition.ts';
import { $AppLoadingProvider, $FeatureFlagsService } from '../service-ids.ts';

export const featureFlagModule = new ModuleDefinition({
  name: 'Feature flag module',
  providedServices: { $FeatureFlagsService },
  loadStatic: ({ globalScope }) =>
    globalScope
      .bind($AppLoadingProvider)
      .toConstant(createAppLoadingProvider($FeatureFlagsService, flags => flags.deferredReady.promise)),
  load: { from: () => import('./services.ts') },
});
