import { userDataModule } from '#connection/module.tsx';
import { ModuleDefinition } from '#core/modules/module-definition.ts';
import { $AdsService } from '../service-ids.ts';

export const adsModule = new ModuleDefinition({
  name: 'AdsModule',
  dependencies: [userDataModule],
  providedServices: { $AdsService },
  load: { from: () => import('./services.ts') },
});
