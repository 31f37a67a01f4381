/*
 * Declares the ads module, whose services are imported on demand. Separately from them, native
 * platforms import and run the ad kit's first start.
 */
import { userDataModule } from '#connection/module.tsx';
import { platformName } from '#core/environment/platform.ts';
import { ModuleDefinition } from '#core/modules/module-definition.ts';
import { $AdsService } from './service-ids.ts';

export const adsModule = new ModuleDefinition({
  name: 'AdsModule',
  dependencies: [userDataModule],
  providedServices: { $AdsService },
  // Nothing waits for this import or for the start that follows it.
  loadStatic: () => {
    if (platformName !== 'web') import('./internal/start-with-app.ts').then(({ startWithApp }) => startWithApp());
  },
  load: { from: () => import('./services.ts') },
});
