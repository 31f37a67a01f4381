/*
 * Registers the views for the apps overview, the quests and the smiley trade, together with their
 * navigation entries. Views and entries are bound statically, while the services behind them are
 * imported on demand. Each view therefore renders through `LoadService`, which hands it the
 * component from the loaded `SystemAppService`.
 */
import { BuildInfo } from '#core/environment/build-info.ts';
import { LoadService } from '#core/modules/load-service.tsx';
import { ModuleDefinition } from '#core/modules/module-definition.ts';
import { $NavBarItemProvider } from '#core/modules/nav-bar-item.ts';
import { type ViewConfig, ViewPosition } from '#core/modules/view-config.ts';
import { deepLinkingModule } from '#shell/deep-links/module.tsx';
import { featureFlagModule } from '#shell/feature-flags/module.tsx';
import { navigationViewId } from '#shell/navigation/service-ids.ts';
import { notificationsModule } from '#shell/notifications/module.tsx';
import { $ViewProvider } from '#shell/service-ids.ts';
import { RouteViewState, routeViewStateLoader } from '#shell/views/route-view-state.ts';
import { appsModule } from '../module.tsx';
import {
  $EngagementAppView,
  $GlobalAppView,
  $SystemAppService,
  engagementViewId,
  globalAppsViewId,
  smileyTradeViewId,
} from '../service-ids.ts';
import { SystemAppNavItemProvider } from './system-app-nav-item-provider.ts';

/**
 * Decides whether the overview and the quests have `autostartInBackground` set. The smiley trade
 * doesn't use it.
 */
const isClient = BuildInfo.product === 'app';

/**
 * Spread first into each view, so that a view can override a value by naming it again.
 */
const shared = {
  position: ViewPosition.Side,
  isSystemApp: true,
  getParentViewId: () => navigationViewId,
  loadState: routeViewStateLoader(RouteViewState),
} as const;

/** Apps may replace the chat, up to the width they are designed for. */
const getWideStyles = () => ({ flex: 1, maxWidth: 1100 });

const views: readonly ViewConfig<RouteViewState>[] = [
  {
    ...shared,
    viewId: globalAppsViewId,
    persistIndex: 2,
    autostartInBackground: isClient,
    getOverrideStyles: getWideStyles,
    // The component is taken from the service and not imported here, since a static import would
    // pull the view's code into this module.
    render: () => ({
      mainView: (
        <LoadService service={$SystemAppService}>{({ views: { GlobalAppsView } }) => <GlobalAppsView />}</LoadService>
      ),
    }),
  },
  {
    ...shared,
    viewId: engagementViewId,
    persistIndex: 1,
    autostartInBackground: isClient,
    notificationAssociationKey: 'engagementsystem',
    // This view sets no override styles, so the maximum width of 1100 doesn't apply to the quests.
    render: () => ({
      mainView: (
        <LoadService service={$SystemAppService}>
          {({ views: { EngagementSystemView } }) => <EngagementSystemView />}
        </LoadService>
      ),
    }),
  },
  {
    ...shared,
    viewId: smileyTradeViewId,
    persistIndex: 3,
    preventStoringAsLastId: true,
    getOverrideStyles: getWideStyles,
    // The id in `viewId` must be the one this entry is registered with, because the app closes
    // that view when it ends.
    render: () => ({
      mainView: (
        <LoadService service={$SystemAppService}>
          {({ views: { SidebarSystemApp } }) => (
            <SidebarSystemApp appId="SmileyAuctionApp" viewId={smileyTradeViewId} />
          )}
        </LoadService>
      ),
    }),
  },
];

/**
 * The ids in `providedServices` are the same three that services.ts binds. A service added to one
 * place has to be added to the other.
 */
export const systemAppModule = new ModuleDefinition({
  name: 'System app module',
  loadEvent: 'onLogin',
  dependencies: [appsModule, notificationsModule, featureFlagModule, deepLinkingModule],
  providedServices: { $EngagementAppView, $GlobalAppView, $SystemAppService },
  // Whatever is bound here must do without the code of services.ts, which is imported only by
  // `load`.
  loadStatic: ({ globalScope, loggedInScope }) => {
    globalScope.bind($ViewProvider).toConstant({
      registerViews: registry => {
        for (const view of views) registry.registerView(view);
      },
    });
    // Bound for logged-in members only, unlike the views above. The provider gets its services
    // through lazy loaders, so it can list entries before they have loaded.
    loggedInScope.bind($NavBarItemProvider).toSingleton(SystemAppNavItemProvider);
  },
  load: { from: async () => (await import('./services.ts')).systemAppServices },
});
