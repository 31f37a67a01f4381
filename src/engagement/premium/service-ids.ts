import { defineServiceId } from '#core/container/service-id.ts';
import type { MurvelsPlusComponents } from './murvels-plus-components.ts';
import type { PaymentModule } from './payment-module.ts';
import type { PaymentSubscriptionHandler } from './payment-subscription-handler.ts';

/** Opens the shop of the premium membership. */
export const $PaymentModule = defineServiceId<PaymentModule>('$PaymentModule');
/** Lends what shows the premium membership, and leads to it. */
export const $MurvelsPlusComponents = defineServiceId<MurvelsPlusComponents>('$MurvelsPlusComponents');
export const $PaymentSubscriptionHandler = defineServiceId<PaymentSubscriptionHandler>('$PaymentSubscriptionHandler');
