/*
 * Binds the premium ids to their classes within the logged-in scope, with one instance of each.
 */
import { bindServiceIds } from '#core/container/binding-scope.ts';
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { MurvelsPlusComponents } from './murvels-plus-components.ts';
import { PaymentModule } from './payment-module.ts';
import { PaymentSubscriptionHandler } from './payment-subscription-handler.ts';
import { $MurvelsPlusComponents, $PaymentModule, $PaymentSubscriptionHandler } from './service-ids.ts';

export function registerServices({ loggedInScope }: Mv3Container): void {
  // The payment module starts by itself because its constructor registers the command and the link
  // handler; until it exists, neither leads to the shop. The other two offer something only to
  // those who ask for them.
  bindServiceIds(
    { $MurvelsPlusComponents, $PaymentModule, $PaymentSubscriptionHandler },
    {
      $PaymentSubscriptionHandler: loggedInScope.toSingleton(PaymentSubscriptionHandler),
      $MurvelsPlusComponents: loggedInScope.toSingleton(MurvelsPlusComponents),
      $PaymentModule: loggedInScope.toSingletonAutostart(PaymentModule),
    },
  );
}
