import { userDataModule } from '#connection/module.tsx';
import { LoadService } from '#core/modules/load-service.tsx';
import { ModuleDefinition } from '#core/modules/module-definition.ts';
import { $NavBarItemProvider } from '#core/modules/nav-bar-item.ts';
import { type ViewConfig, ViewPosition } from '#core/modules/view-config.ts';
import { mentorSystemModule } from '#engagement/mentor/module.tsx';
import { settingsModule } from '#settings/module.tsx';
import { navigationViewId } from '#shell/navigation/service-ids.ts';
import { $ViewProvider } from '#shell/service-ids.ts';
import { soundModule } from '#shell/sounds/module.tsx';
import { routeViewStateLoader } from '#shell/views/route-view-state.ts';
import { ContactsNavItemProvider } from './contacts-nav-item-provider.ts';
import { ContactsViewState } from './contacts-view-state.ts';
import { $ContactsService, contactsServices, contactsViewId } from './service-ids.ts';

const contactsView: ViewConfig<ContactsViewState> = {
  viewId: contactsViewId,
  position: ViewPosition.Side,
  getParentViewId: () => navigationViewId,
  loadState: routeViewStateLoader(ContactsViewState),
  render: () => ({ mainView: <LoadService service={$ContactsService}>{({ MainView }) => <MainView />}</LoadService> }),
};

export const contactsModule = new ModuleDefinition({
  name: 'Contacts',
  dependencies: [userDataModule, settingsModule, mentorSystemModule, soundModule],
  providedServices: contactsServices,
  loadStatic: ({ globalScope, loggedInScope }) => {
    globalScope.bind($ViewProvider).toConstant({ registerViews: registry => registry.registerView(contactsView) });
    loggedInScope.bind($NavBarItemProvider).toSingleton(ContactsNavItemProvider);
  },
  load: { from: () => import('./services.ts') },
});
