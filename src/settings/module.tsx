/*
 * Connects the settings to the rest of the app: it declares the module's dependencies and
 * services, registers its view and binds its navigation entry. The small static part is bound
 * directly, while the services come from a dynamic import. The view follows the same split, as it
 * renders its main component through LoadService.
 */
import { channelViewId } from '#channel/service-ids.ts';
import { userDataModule } from '#connection/module.tsx';
import { createAppLoadingProvider } from '#core/modules/app-loading-provider.ts';
import { LoadService } from '#core/modules/load-service.tsx';
import { ModuleDefinition } from '#core/modules/module-definition.ts';
import { $NavBarItemProvider } from '#core/modules/nav-bar-item.ts';
import { ViewPosition, type ViewProvider } from '#core/modules/view-config.ts';
import { mentorSystemModule } from '#engagement/mentor/module.tsx';
import { navigationViewId } from '#shell/navigation/service-ids.ts';
import { $AppLoadingProvider, $ViewProvider } from '#shell/service-ids.ts';
import { routeViewStateLoader } from '#shell/views/route-view-state.ts';
import { $ClientSettingsService, $SettingsComponents, settingsServices, settingsViewId } from './service-ids.ts';
import { SettingsNavItemProvider } from './settings-nav-item-provider.ts';
import { openedByChannelPath, SettingsViewState } from './settings-view-state.ts';

const settingsView: ViewProvider = {
  registerViews: registry =>
    registry.registerView({
      viewId: settingsViewId,
      position: ViewPosition.Side,
      useSplitView: true,
      loadState: routeViewStateLoader(SettingsViewState),
      // Only the top of the stack counts. If it is the path opened by the channel, the channel is
      // the parent view; any other path, or an empty stack, leads to the navigation view.
      getParentViewId: state => (state.topOfStack()?.path === openedByChannelPath ? channelViewId : navigationViewId),
      render: () => ({
        mainView: <LoadService service={$SettingsComponents}>{({ MainView }) => <MainView />}</LoadService>,
      }),
    }),
};

export const settingsModule = new ModuleDefinition({
  name: 'Settings',
  dependencies: [userDataModule, mentorSystemModule],
  providedServices: settingsServices,
  // The view and the loading provider are bound in the global scope, but the navigation entry in
  // the logged-in scope, so that it belongs to a session.
  loadStatic: ({ globalScope, loggedInScope }) => {
    globalScope.bind($ViewProvider).toConstant(settingsView);
    loggedInScope.bind($NavBarItemProvider).toSingleton(SettingsNavItemProvider);
    // Passes on the promise by which the client settings report that they are ready.
    globalScope
      .bind($AppLoadingProvider)
      .toConstant(createAppLoadingProvider($ClientSettingsService, settings => settings.deferredReady.promise));
  },
  load: { from: () => import('./services.ts') },
});
