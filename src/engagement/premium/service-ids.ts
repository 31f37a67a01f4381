/*
 * Defines the ids by which the container finds the premium services. The classes are imported as
 * types only, so using an id does not load the code behind it.
 */
import { defineServiceId } from '#core/container/service-id.ts';
import type { MurvelsPlusComponents } from './murvels-plus-components.ts';
import type { PaymentModule } from './payment-module.ts';
import type { PaymentSubscriptionHandler } from './payment-subscription-handler.ts';

/** Opens the premium shop. */
export const $PaymentModule = defineServiceId<PaymentModule>('$PaymentModule');
/** Provides the components about the premium membership. */
export const $MurvelsPlusComponents = defineServiceId<MurvelsPlusComponents>('$MurvelsPlusComponents');
/**
 * Consumers have to share one instance, because it keeps the registered handlers in its own map.
 */
export const $PaymentSubscriptionHandler = defineServiceId<PaymentSubscriptionHandler>('$PaymentSubscriptionHandler');
