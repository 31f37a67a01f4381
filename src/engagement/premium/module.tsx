/*
 * Declares the payment module with the services it provides and the modules it depends on; the
 * load event is 'onLogin', and the implementations are fetched by a dynamic import.
 */
import { userDataModule } from '#connection/module.tsx';
import { ModuleDefinition } from '#core/modules/module-definition.ts';
import { notificationsModule } from '#shell/notifications/module.tsx';
import { $MurvelsPlusComponents, $PaymentModule, $PaymentSubscriptionHandler } from './service-ids.ts';

export const paymentModule = new ModuleDefinition({
  name: 'Payment module',
  loadEvent: 'onLogin',
  dependencies: [userDataModule, notificationsModule],
  providedServices: { $MurvelsPlusComponents, $PaymentModule, $PaymentSubscriptionHandler },
  load: { from: () => import('./services.ts') },
});
