import { userDataModule } from '#connection/module.tsx';
import { LoadService } from '#core/modules/load-service.tsx';
import { ModuleDefinition } from '#core/modules/module-definition.ts';
import { $NavBarItemProvider } from '#core/modules/nav-bar-item.ts';
import { EmptyViewState, type ViewConfig, ViewPosition } from '#core/modules/view-config.ts';
import { navigationViewId } from '#shell/navigation/service-ids.ts';
import { $ViewProvider } from '#shell/service-ids.ts';
import { $ProfileVisitors, profileVisitorsServices, profileVisitorsViewId } from './service-ids.ts';
import { VisitorsNavItemProvider } from './visitors-nav-item-provider.ts';

const profileVisitorsView: ViewConfig = {
  viewId: profileVisitorsViewId,
  position: ViewPosition.Side,
  getParentViewId: () => navigationViewId,
  loadState: () => new EmptyViewState(),
  render: () => ({
    mainView: <LoadService service={$ProfileVisitors}>{({ ProfileVisitors }) => <ProfileVisitors />}</LoadService>,
  }),
};

export const profileVisitorsModule = new ModuleDefinition({
  name: 'Profile Visitors',
  dependencies: [userDataModule],
  providedServices: profileVisitorsServices,
  loadStatic: ({ globalScope, loggedInScope }) => {
    globalScope
      .bind($ViewProvider)
      .toConstant({ registerViews: registry => registry.registerView(profileVisitorsView) });
    loggedInScope.bind($NavBarItemProvider).toSingleton(VisitorsNavItemProvider);
  },
  load: { from: () => import('./services.ts') },
});
