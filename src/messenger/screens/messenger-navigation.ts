/*
 * Creates a router for the messenger view with three typed paths, where `tab` is a string and the
 * rewards parameters may be left out altogether.
 */
import { createViewRouter } from '#shell/views/view-router.tsx';
import type { ConversationParams } from '../messenger-route-view-state.ts';
import { messengerViewId } from '../service-ids.ts';

/** The messenger's screens, and what each has to know. */
export interface MessengerRoutes {
  overview: undefined;
  conversation: ConversationParams;
  'mentorsystem-rewards': { readonly tab?: string } | undefined;
}

export const messengerNavigation = createViewRouter<MessengerRoutes>(messengerViewId);
