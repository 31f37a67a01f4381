import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import type { ViewId } from '#core/modules/view-id.ts';
import { $ViewService } from '#shell/service-ids.ts';
import type { RouteViewState } from '#shell/views/route-view-state.ts';
import { GenericSystemApp } from './generic-system-app.tsx';

interface SidebarSystemAppProps {
  appId: string;
  viewId: ViewId<RouteViewState>;
}

/** An app that fills a view of its own. It can be opened by the member or by the service. */
export const SidebarSystemApp = createInjectedComponent(
  { name: 'SidebarSystemApp', inject: { views: $ViewService }, props: declareProps<SidebarSystemAppProps>() },
  function SidebarSystemApp({ views, appId, viewId }) {
    return (
      <GenericSystemApp
        appId={appId}
        viewId={viewId}
        viewType="sidebar"
        onAppClose={() => views.closeViewAndTryOpenParent(viewId)}
      />
    );
  },
);
