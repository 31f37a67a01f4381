/*
 * Registers the channel list with the app: its side view, a navigation item, a command service and
 * the services that are loaded on demand. Rendering the view starts a trace and returns a
 * LoadService, which passes on the channel list service so that its MainView can be shown.
 * ChannelRows stops the trace once it is mounted.
 */
import { userDataModule } from '#connection/module.tsx';
import { LoadService } from '#core/modules/load-service.tsx';
import { ModuleDefinition } from '#core/modules/module-definition.ts';
import { $NavBarItemProvider } from '#core/modules/nav-bar-item.ts';
import { type ViewConfig, ViewPosition } from '#core/modules/view-config.ts';
import { adsModule } from '#engagement/ads/module.tsx';
import { settingsModule } from '#settings/module.tsx';
import { $ViewProvider } from '#shell/service-ids.ts';
import { routeViewStateLoader } from '#shell/views/route-view-state.ts';
import { channelModule } from '../module.tsx';
import { $ChannelListCommandService, $ChannelListService, channelListViewId } from '../service-ids.ts';
import { allChannelsShownTrace } from './all-channels-shown-trace.ts';
import { ChannelListCommandService } from './channel-list-command-service.ts';
import { ChannelListViewState } from './channel-list-view-state.ts';
import { ChannelsNavItemProvider } from './channels-nav-item-provider.ts';

const channelListView: ViewConfig<ChannelListViewState> = {
  viewId: channelListViewId,
  position: ViewPosition.Side,
  isDefaultPriority: 1,
  loadState: routeViewStateLoader(ChannelListViewState),
  // The trace starts before the view is returned, so it also covers the loading of the service.
  render: () => {
    allChannelsShownTrace.start();
    return { mainView: <LoadService service={$ChannelListService}>{({ MainView }) => <MainView />}</LoadService> };
  },
};

/**
 * The classes bound in loadStatic come in through ordinary imports, while services.ts is fetched
 * by a dynamic import when `load` runs.
 */
export const channelListModule = new ModuleDefinition({
  name: 'ChannelListModule',
  dependencies: [userDataModule, channelModule, settingsModule, adsModule],
  providedServices: { $ChannelListService },
  loadStatic: ({ globalScope, loggedInScope }) => {
    // The view is bound in the global scope, unlike the command service and the navigation item,
    // which belong to the logged-in scope.
    globalScope.bind($ViewProvider).toConstant({ registerViews: registry => registry.registerView(channelListView) });
    loggedInScope.bind($ChannelListCommandService).toSingletonAutostart(ChannelListCommandService);
    loggedInScope.bind($NavBarItemProvider).toSingleton(ChannelsNavItemProvider);
  },
  load: { from: () => import('./services.ts') },
});
