import { userDataModule } from '#connection/module.tsx';
import { createAppLoadingProvider } from '#core/modules/app-loading-provider.ts';
import { LoadService } from '#core/modules/load-service.tsx';
import { ModuleDefinition } from '#core/modules/module-definition.ts';
import { $NavBarItemProvider } from '#core/modules/nav-bar-item.ts';
import { EmptyViewState, ViewPosition, type ViewProvider } from '#core/modules/view-config.ts';
import { promotionModule } from '#engagement/promotion/module.tsx';
import { settingsModule } from '#settings/module.tsx';
import { LogoutItemProvider } from './navigation/logout-item-provider.ts';
import {
  $NavBarService,
  $NavBarStateStore,
  $NavHidingService,
  downloadViewId,
  navigationViewId,
} from './navigation/service-ids.ts';
import { notificationsModule } from './notifications/module.tsx';
import { $AppLoadingProvider, $LoggedInAreaService, $NavBarRegistry, $ViewProvider } from './service-ids.ts';
import { RouteViewState, routeViewStateLoader } from './views/route-view-state.ts';

const navigationView: ViewProvider = {
  registerViews: registry =>
    registry.registerView({
      viewId: navigationViewId,
      position: ViewPosition.Side,
      requiredScreenWidths: ['XS', 'S'],
      loadState: () => new EmptyViewState(),
      render: () => ({
        mainView: (
          <LoadService service={$LoggedInAreaService}>{({ NavigationView }) => <NavigationView />}</LoadService>
        ),
      }),
    }),
};

const downloadView: ViewProvider = {
  registerViews: registry =>
    registry.registerView({
      viewId: downloadViewId,
      position: ViewPosition.Side,
      loadState: routeViewStateLoader(RouteViewState),
      getParentViewId: () => navigationViewId,
      render: () => ({
        mainView: <LoadService service={$LoggedInAreaService}>{({ DownloadView }) => <DownloadView />}</LoadService>,
      }),
    }),
};

/** The navigation bar and the menu. */
export const loggedInAreaModule = new ModuleDefinition({
  name: 'loggedInArea module',
  dependencies: [userDataModule, promotionModule, settingsModule, notificationsModule],
  providedServices: { $LoggedInAreaService, $NavBarRegistry, $NavBarService, $NavBarStateStore, $NavHidingService },
  loadStatic: ({ globalScope, loggedInScope }) => {
    globalScope.bind($ViewProvider).toConstant(navigationView);
    globalScope.bind($ViewProvider).toConstant(downloadView);
    loggedInScope.bind($NavBarItemProvider).toSingleton(LogoutItemProvider);
    globalScope
      .bind($AppLoadingProvider)
      .toConstant(createAppLoadingProvider($NavBarStateStore, store => store.deferredReady.promise));
  },
  load: { from: () => import('./navigation/services.ts') },
});
