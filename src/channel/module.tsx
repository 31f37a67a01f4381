import { appsModule } from '#apps/module.tsx';
import { systemAppModule } from '#apps/system-apps/module.tsx';
import { userDataModule } from '#connection/module.tsx';
import { chatroomShownTrace } from '#core/analytics/channel-trackers.ts';
import { BuildInfo } from '#core/environment/build-info.ts';
import { LoadService } from '#core/modules/load-service.tsx';
import { ModuleDefinition } from '#core/modules/module-definition.ts';
import { $NavBarItemProvider } from '#core/modules/nav-bar-item.ts';
import { type ViewConfig, ViewPosition } from '#core/modules/view-config.ts';
import { adsModule } from '#engagement/ads/module.tsx';
import { promotionModule } from '#engagement/promotion/module.tsx';
import { messengerModule } from '#messenger/module.tsx';
import { contactsModule } from '#profile/contacts/module.tsx';
import { settingsModule } from '#settings/module.tsx';
import { autocompleteModule } from '#shell/autocomplete/module.tsx';
import { notificationsModule } from '#shell/notifications/module.tsx';
import { $ViewProvider } from '#shell/service-ids.ts';
import { soundModule } from '#shell/sounds/module.tsx';
import { smileyboxModule } from '#ui/input/smiley-box/module.tsx';
import { ChannelViewState } from './channel-view-state.ts';
import { ChatNavItemProvider } from './chat-nav-item-provider.ts';
import { $ChannelComponents, channelServices, channelViewId } from './service-ids.ts';

const isClient = BuildInfo.product === 'app';

const channelView: ViewConfig<ChannelViewState> = {
  viewId: channelViewId,
  position: ViewPosition.Main,
  persistIndex: 0,
  autostartInBackground: isClient,
  isDefault: () => isClient,
  loadState: ChannelViewState.fromPersistedViewState,
  render: ({ channelId, isNickListOpen }) => {
    chatroomShownTrace.start();
    return {
      mainView: (
        <LoadService service={$ChannelComponents}>
          {({ MainView }) => <MainView routeChatId={channelId} nicklistOpen={isNickListOpen} />}
        </LoadService>
      ),
    };
  },
};

export const channelModule = new ModuleDefinition({
  name: 'ChannelModule',
  loadEvent: 'onLogin',
  dependencies: [
    userDataModule,
    messengerModule,
    smileyboxModule,
    settingsModule,
    contactsModule,
    appsModule,
    notificationsModule,
    promotionModule,
    systemAppModule,
    soundModule,
    autocompleteModule,
    adsModule,
  ],
  providedServices: channelServices,
  loadStatic: ({ globalScope, loggedInScope }) => {
    globalScope.bind($ViewProvider).toConstant({ registerViews: registry => registry.registerView(channelView) });
    loggedInScope.bind($NavBarItemProvider).toSingleton(ChatNavItemProvider);
  },
  load: { from: () => import('./services.ts') },
  startsFirst: channelServices.$JoinChannelService,
  prefetchScreen: () => import('./screen/channel-root.tsx'),
});
