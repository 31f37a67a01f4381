import type { ViewState } from '#core/modules/view-config.ts';
import type { ViewId } from '#core/modules/view-id.ts';
import type { ViewService } from '../views/view-service.ts';
import type { NavBarPlacement } from './normalized-nav-bar-item.ts';

/**
 * Opens the view of a pressed entry. If the view is already open at the side, it is closed. If it is open elsewhere, it
 * returns to its first screen.
 */
export function openViewByEntry(views: ViewService, viewId: ViewId, placement: NavBarPlacement): void {
  const shown = views.findView(viewId);
  if (shown?.laidoutViews.some(({ position }) => position === 'Side')) views.closeView(viewId);
  else if (shown) views.openView(viewId.with(state => toRoot(byNav(state))));
  else views.openView(viewId.with(placement === 'menu' ? byMenu : byNav));
}

const byNav = (state: ViewState) => state.onOpenByNav?.() ?? state;
const byMenu = (state: ViewState) => state.onOpenByMenu?.() ?? state;
const toRoot = (state: ViewState) => state.withOnlyRootViewOpened?.() ?? state;
