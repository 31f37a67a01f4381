import { userDataModule } from '#connection/module.tsx';
import { LoadService } from '#core/modules/load-service.tsx';
import { ModuleDefinition } from '#core/modules/module-definition.ts';
import { $NavBarItemProvider } from '#core/modules/nav-bar-item.ts';
import { type ViewConfig, ViewPosition } from '#core/modules/view-config.ts';
import { messengerModule } from '#messenger/module.tsx';
import { profileModule } from '#profile/module.tsx';
import { $LoadSettingsPage } from '#settings/service-ids.ts';
import { navigationViewId } from '#shell/navigation/service-ids.ts';
import { notificationsModule } from '#shell/notifications/module.tsx';
import { $ViewProvider } from '#shell/service-ids.ts';
import { RouteViewState, routeViewStateLoader } from '#shell/views/route-view-state.ts';
import { PicoraNavItemProvider } from './picora-nav-item-provider.ts';
import { $PicoraService, picoraServices, picoraViewId } from './service-ids.ts';

const picoraView: ViewConfig<RouteViewState> = {
  viewId: picoraViewId,
  position: ViewPosition.Side,
  getParentViewId: () => navigationViewId,
  loadState: routeViewStateLoader(RouteViewState),
  render: () => ({
    mainView: <LoadService service={$PicoraService}>{({ PicoraView }) => <PicoraView />}</LoadService>,
  }),
};

export const picoraModule = new ModuleDefinition({
  name: 'PicoraModule',
  loadEvent: 'onLogin',
  dependencies: [userDataModule, profileModule, notificationsModule, messengerModule],
  providedServices: picoraServices,
  loadStatic: ({ globalScope, loggedInScope }) => {
    globalScope.bind($ViewProvider).toConstant({ registerViews: registry => registry.registerView(picoraView) });
    loggedInScope.bind($NavBarItemProvider).toSingleton(PicoraNavItemProvider);
    loggedInScope
      .bind($LoadSettingsPage)
      .toConstant(async () => (await import('./settings/picora-settings-page.ts')).picoraSettingsPage);
  },
  load: { from: () => import('./services.ts') },
});
