/*
 * Declares the messenger to the module system and describes its view. What must exist early is
 * bound in `loadStatic`, while the services come from a dynamic import in `load`. The view refers
 * to its component only through a service id, which connects the two halves.
 */
import { userDataModule } from '#connection/module.tsx';
import { BuildInfo } from '#core/environment/build-info.ts';
import { LoadService } from '#core/modules/load-service.tsx';
import { ModuleDefinition } from '#core/modules/module-definition.ts';
import { $NavBarItemProvider } from '#core/modules/nav-bar-item.ts';
import { type ViewConfig, ViewPosition } from '#core/modules/view-config.ts';
import { adsModule } from '#engagement/ads/module.tsx';
import { contactsModule } from '#profile/contacts/module.tsx';
import { profileVisitorsModule } from '#profile/visitors/module.tsx';
import { settingsModule } from '#settings/module.tsx';
import { autocompleteModule } from '#shell/autocomplete/module.tsx';
import { notificationsModule } from '#shell/notifications/module.tsx';
import { $ViewProvider } from '#shell/service-ids.ts';
import { soundModule } from '#shell/sounds/module.tsx';
import { routeViewStateLoader } from '#shell/views/route-view-state.ts';
import { smileyboxModule } from '#ui/input/smiley-box/module.tsx';
import { MessengerNavItemProvider } from './messenger-nav-item-provider.ts';
import { MessengerRouteViewState } from './messenger-route-view-state.ts';
import { $MessengerComponents, messengerServices, messengerViewId } from './service-ids.ts';

const messengerView: ViewConfig<MessengerRouteViewState> = {
  viewId: messengerViewId,
  position: ViewPosition.Side,
  // A function, so the product is compared when the question is asked and not while this code is
  // being evaluated.
  isDefault: () => BuildInfo.product === 'ospra-messenger',
  useSplitView: true,
  reuseEqualRoutes: true,
  loadState: routeViewStateLoader(MessengerRouteViewState),
  // `Messenger` comes from the loaded service; importing it directly would pull the component into
  // the static part.
  render: () => ({
    mainView: <LoadService service={$MessengerComponents}>{({ Messenger }) => <Messenger />}</LoadService>,
  }),
};

export const messengerModule = new ModuleDefinition({
  name: 'MessengerModule',
  loadEvent: 'onLogin',
  dependencies: [
    userDataModule,
    settingsModule,
    smileyboxModule,
    contactsModule,
    profileVisitorsModule,
    notificationsModule,
    soundModule,
    autocompleteModule,
    adsModule,
  ],
  providedServices: messengerServices,
  // Whatever is bound here has to be imported statically above, so larger code belongs behind
  // `load` instead.
  loadStatic: ({ globalScope, loggedInScope }) => {
    // The view is bound in the global scope, the navigation item only in the logged-in scope. The
    // first is a finished object, the second a class that the container instantiates.
    globalScope.bind($ViewProvider).toConstant({ registerViews: registry => registry.registerView(messengerView) });
    loggedInScope.bind($NavBarItemProvider).toSingleton(MessengerNavItemProvider);
  },
  load: { from: () => import('./services.ts') },
});
