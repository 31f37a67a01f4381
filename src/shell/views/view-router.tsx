/*
 * Builds a navigation kit whose router keeps its stack in the state of the given view. The wrapped
 * Router creates a ViewHistoryPlugin, hands it to the kit's own Router, and chooses the close
 * handler that fits the place where the view is shown.
 */
import { use, useState } from 'react';
import { useService } from '#core/container/container-context.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import { $ModuleService } from '#core/modules/module-service.ts';
import type { ViewId } from '#core/modules/view-id.ts';
import { createNavigationKit, type NavigationKit } from '#ui/router/navigation-kit.tsx';
import type { RouterProps } from '#ui/router/router-core.tsx';
import { useContentBgAsTopBackground } from '../native/native-background.ts';
import { $NavBarRegistry, $ViewService } from '../service-ids.ts';
import { OverlayViewContext } from './overlay-view-context.ts';
import type { RouteViewState } from './route-view-state.ts';
import { ViewHistoryPlugin } from './view-history-plugin.ts';

/** Returns the navigation kit of a view. The URL contains the path of the top screen. */
export function createViewRouter<TRoutes extends object>(viewId: ViewId<RouteViewState>): NavigationKit<TRoutes> {
  const kit = createNavigationKit<TRoutes>();

  const ViewRouter = namedObserver('ViewRouter', (props: RouterProps) => {
    const views = useService($ViewService);
    const overlay = use(OverlayViewContext);
    // Created once per mounted router, because the plugin holds the shown stack and its isLayer is
    // fixed when it is constructed.
    const [history] = useState(() => {
      return new ViewHistoryPlugin(viewId, views, overlay !== null && views.isViewInOverlay(viewId));
    });
    const isTab = useService($ModuleService).getService($NavBarRegistry)?.viewInsideBottomNav(viewId);
    useContentBgAsTopBackground();

    // A view inside the bottom navigation gets no close handler here. In a layer, the close
    // function of the context is used instead, whatever isTab says.
    const closeWithoutLayer = isTab ? undefined : props.onClose;
    return (
      <kit.Router {...props} historyPlugin={history} onClose={history.isLayer ? overlay?.close : closeWithoutLayer} />
    );
  });

  // The wrapper replaces the kit's Router, so Route has to be attached to it again.
  return { ...kit, Router: Object.assign(ViewRouter, { Route: kit.Router.Route }) };
}
