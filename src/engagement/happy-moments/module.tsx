/*
 * Loads the happy moment service at login. It depends on the messenger module because the service
 * asks which conversation is open.
 */
import { ModuleDefinition } from '#core/modules/module-definition.ts';
import { messengerModule } from '#messenger/module.tsx';
import { $HappyMomentService } from './service-ids.ts';

export const happyMomentModule = new ModuleDefinition({
  name: 'Happy Moment Module',
  loadEvent: 'onLogin',
  dependencies: [messengerModule],
  providedServices: { $HappyMomentService },
  load: { from: () => import('./services.ts') },
});
