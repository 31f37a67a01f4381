/*
 * Registers the balance display and its coin animation under their service ids. The dynamic import
 * keeps the implementations out until the module is loaded.
 */
import { ModuleDefinition } from '#core/modules/module-definition.ts';
import { promotionModule } from '../promotion/module.tsx';
import { $MurvelDisplayAnimationService, $MurvelDisplayComponents } from './service-ids.ts';

export const murvelDisplayModule = new ModuleDefinition({
  name: 'MurvelDisplay module',
  dependencies: [promotionModule],
  providedServices: { $MurvelDisplayAnimationService, $MurvelDisplayComponents },
  load: { from: () => import('./services.ts') },
});
