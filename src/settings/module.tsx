import { channelViewId } from '#channel/service-ids.ts';
import { userDataModule } from '#connection/module.tsx';
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { coreTexts } from '#core/i18n/core-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { createAppLoadingProvider } from '#core/modules/app-loading-provider.ts';
import { LoadService } from '#core/modules/load-service.tsx';
import { ModuleDefinition } from '#core/modules/module-definition.ts';
import { $NavBarItemProvider, NavBarItemCategory, type NavBarItemProvider } from '#core/modules/nav-bar-item.ts';
import { ViewPosition, type ViewProvider } from '#core/modules/view-config.ts';
import { $I18n } from '#core/service-ids.ts';
import { mentorSystemModule } from '#engagement/mentor/module.tsx';
import { navigationViewId } from '#shell/navigation/service-ids.ts';
import { $AppLoadingProvider, $ViewProvider } from '#shell/service-ids.ts';
import { routeViewStateLoader } from '#shell/views/route-view-state.ts';
import { IconSettings } from '#ui/icons/icons.ts';
import { $ClientSettingsService, $SettingsComponents, settingsServices, settingsViewId } from './service-ids.ts';
import { openedByChannelPath, SettingsViewState } from './settings-view-state.ts';

const settingsView: ViewProvider = {
  registerViews: registry =>
    registry.registerView({
      viewId: settingsViewId,
      position: ViewPosition.Side,
      useSplitView: true,
      loadState: routeViewStateLoader(SettingsViewState),
      getParentViewId: state => (state.topOfStack()?.path === openedByChannelPath ? channelViewId : navigationViewId),
      render: () => ({
        mainView: <LoadService service={$SettingsComponents}>{({ MainView }) => <MainView />}</LoadService>,
      }),
    }),
};

const clickTracking = {
  left: { contentType: AnalyticsCategory.SidebarNavigation, itemId: 'Settings_Clicked' },
  bottom: { contentType: AnalyticsCategory.BottomNavigation, itemId: 'MoreView_SettingsClicked' },
};

const createNavBarItems = ({ i18n }: { i18n: I18n }): NavBarItemProvider => ({
  getItems: placement => [
    {
      kind: 'view',
      category: NavBarItemCategory.Murvels,
      title: i18n.format(coreTexts.settings),
      icon: IconSettings,
      view: settingsViewId,
      priority: 4000,
      clickTracking: clickTracking[placement],
    },
  ],
});

export const settingsModule = new ModuleDefinition({
  name: 'Settings',
  dependencies: [userDataModule, mentorSystemModule],
  providedServices: settingsServices,
  loadStatic: ({ globalScope, loggedInScope }) => {
    globalScope.bind($ViewProvider).toConstant(settingsView);
    loggedInScope.bind($NavBarItemProvider).toDynamicSingleton({ i18n: $I18n }, createNavBarItems);
    globalScope
      .bind($AppLoadingProvider)
      .toConstant(createAppLoadingProvider($ClientSettingsService, settings => settings.deferredReady.promise));
  },
  load: { from: () => import('./services.ts') },
});
