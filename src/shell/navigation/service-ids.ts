import { defineServiceId } from '#core/container/service-id.ts';
import { ViewId } from '#core/modules/view-id.ts';
import type { RouteViewState } from '../views/route-view-state.ts';
import type { NavBarService } from './nav-bar-service.ts';
import type { NavBarStateStore } from './nav-bar-state-store.ts';
import type { NavHidingService } from './nav-hiding-service.ts';

/** The menu of narrow windows. */
export const navigationViewId = new ViewId('navigation');
/** The view that offers the apps for phones and computers. */
export const downloadViewId = new ViewId<RouteViewState>('download');

export const $NavBarService = defineServiceId<NavBarService>('$NavBarService');
export const $NavBarStateStore = defineServiceId<NavBarStateStore>('$NavBarStateStore');
export const $NavHidingService = defineServiceId<NavHidingService>('$NavHidingService');
