import { defineServiceId } from '#core/container/service-id.ts';
import { ViewId } from '#core/modules/view-id.ts';
import type { MessengerComponents } from './messenger-components.ts';
import type { MessengerListService } from './messenger-list-service.ts';
import type { MessengerNavigationService } from './messenger-navigation-service.ts';
import type { MessengerRouteViewState } from './messenger-route-view-state.ts';
import type { MessengerService } from './messenger-service.ts';

export const messengerViewId = new ViewId<MessengerRouteViewState>('messenger');

export const $MessengerComponents = defineServiceId<MessengerComponents>('$MessengerComponents');
/** The one way to open a conversation. */
export const $MessengerNavigationService = defineServiceId<MessengerNavigationService>('$MessengerNavigationService');
export const $MessengerService = defineServiceId<MessengerService>('$MessengerService');
export const $MessengerListService = defineServiceId<MessengerListService>('$MessengerListService');
