/*
 * Declares the promotion module, which needs the user data module and loads its services by a
 * dynamic import.
 */
import { userDataModule } from '#connection/module.tsx';
import { ModuleDefinition } from '#core/modules/module-definition.ts';
import { $PromotionService } from './service-ids.ts';

export const promotionModule = new ModuleDefinition({
  name: 'Promotion module',
  dependencies: [userDataModule],
  providedServices: { $PromotionService },
  load: { from: () => import('./services.ts') },
});
