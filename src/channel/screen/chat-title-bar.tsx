/*
 * Draws the chat's title bar in the channel's colours and connects its buttons to services.
 * Leaving goes through the active channel service and is followed by an interstitial. Info and
 * report invoke slash commands, and the overflow button opens a menu in an overlay. The handlers
 * defined here log their analytics event before they act. The icon for the nick list appears only
 * if the parent passes a handler for it.
 */
import { $ChannelAppViewerAnimationService } from '#apps/service-ids.ts';
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { isIosPlatform } from '#core/environment/platform.ts';
import { runOnce } from '#core/environment/run-once.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { useServiceLoader } from '#core/modules/use-service-loader.ts';
import { $FirebaseAnalyticsService, $I18n } from '#core/service-ids.ts';
import { $AdsService } from '#engagement/ads/service-ids.ts';
import { NativeBackgroundTitleBar } from '#shell/native/native-title-bars.tsx';
import { $CommandService, $OverlayService } from '#shell/service-ids.ts';
import { IconInfoOutline } from '#ui/icons/channel-icons.ts';
import { IconCloseCircular } from '#ui/icons/icons.ts';
import { IconReport } from '#ui/icons/report-icon.ts';
import { OverflowMenuButton, type ShowContextMenu } from '#ui/overlays/menu-buttons.tsx';
import { colorToRgba } from '#ui/theme/color.ts';
import { NickListIcon } from '../nick-list/nick-list-icon.tsx';
import { $ActiveChannelService } from '../service-ids.ts';
import type { ChannelModel } from '../session/channel-model.ts';
import { ChatOverflowContextMenu } from './chat-overflow-context-menu.tsx';
import './chat-title-bar.css';

const texts = defineTexts({
  ofMember: {
    id: 'channel.subtitle.mychannel',
    de: 'Von Mitglied erstellter Channel',
    en: 'Channel created by member',
  },
  leave: { id: 'channel.titlebar.leave', de: 'Channel verlassen', en: 'Leave the channel' },
  info: { id: 'channel.titlebar.info', de: 'Channel-Info', en: 'Channel info' },
  report: { id: 'channel.titlebar.report', de: 'Inhalt melden', en: 'Report content' },
});

interface ChatTitleBarProps {
  /**
   * The title shows `name`, whereas the info command is built from `mainChannelName`. The two
   * aren't interchangeable.
   */
  readonly channel: ChannelModel;
  /** If true, another view determines the colours at the edge of the screen. */
  readonly isInBackground: boolean;
  /** Opens the nick list. Undefined if the list is already visible next to the chat. */
  readonly clickNicklistIcon?: () => void;
}

/** The channel's name, with buttons that leave the channel and open its menus. */
export const ChatTitleBar = createInjectedComponent(
  {
    name: 'ChatTitleBar',
    inject: {
      active: $ActiveChannelService,
      analytics: $FirebaseAnalyticsService,
      commands: $CommandService,
      drawer: $ChannelAppViewerAnimationService,
      i18n: $I18n,
      overlays: $OverlayService,
    },
    props: declareProps<ChatTitleBarProps>(),
  },
  function ChatTitleBar({ active, analytics, commands, drawer, i18n, overlays, ...props }) {
    const { channel, isInBackground, clickNicklistIcon } = props;
    // Returns a function that loads the service when called. Ads are needed here only after
    // leaving, so the service isn't injected with the others.
    const loadAds = useServiceLoader($AdsService);
    const report = (event: string) => analytics.logEvent(AnalyticsCategory.Chatraum, event);
    // The assertion relies on the channel having a background colour that can be converted.
    const color = colorToRgba(channel.groupInfo.backgroundColor)!;

    const leave = async () => {
      report('Titlebar_LeaveChannelClicked');
      // Comes before the await, so leaving neither waits for the ads to load nor depends on their
      // loading successfully.
      active.leaveChannel();
      (await loadAds()).showInterstitial();
    };
    // Returns a press handler. The command's text is also the key for runOnce, so the buttons for
    // info and report have separate keys.
    const runCommand = (event: string, command: string) => () =>
      runOnce(command, () => {
        // Logged inside the callback, so a press for which runOnce doesn't call it leaves no
        // event.
        report(event);
        // The result is returned, so that it reaches runOnce and isn't dropped in the callback.
        return commands.parseAndInvokeCommand(command);
      });
    // The button passes its own position and size in this order. With the values 300, 10, 24 and
    // 24, the anchor describes a button of 24 by 24 px at x 300 and y 10.
    const showOverflowContextMenu: ShowContextMenu = (chevronX, chevronY, chevronWidth, chevronHeight) => {
      report('Titlebar_MoreMenuOpened');
      const anchor = { chevronX, chevronY, chevronWidth, chevronHeight };
      // The element is created at the press and holds the channel of that moment. Its commands go
      // to this channel even if another one becomes active while the menu is open. The background
      // is opaque on iOS and transparent elsewhere.
      overlays.showOverlay({
        view: <ChatOverflowContextMenu channel={channel} anchor={anchor} />,
        backgroundType: isIosPlatform() ? 'opaque' : 'transparent',
      });
    };
    // While the drawer with the apps is fully open, the bar only gets the additional class `away`.
    // It stays mounted and keeps its place in the tree.
    return (
      <div className={drawer.state === 'full' ? 'ChatTitleBar away' : 'ChatTitleBar'}>
        <NativeBackgroundTitleBar
          type={channel.colorMode}
          color={color}
          isInBackground={isInBackground}
          title={channel.name}
          subtitle={channel.groupInfo.isMyChannel ? i18n.format(texts.ofMember) : undefined}
          navIcon={<IconCloseCircular size="large" onPress={leave} ariaLabel={i18n.format(texts.leave)} />}
          iconList={[
            <IconInfoOutline
              key="info"
              size="large"
              onPress={runCommand('Titlebar_ChannelInfoClicked', `/info ${channel.mainChannelName}`)}
              ariaLabel={i18n.format(texts.info)}
            />,
            <IconReport
              key="report"
              size="large"
              onPress={runCommand('Titlebar_ReportContentClicked', '/admincall new')}
              ariaLabel={i18n.format(texts.report)}
            />,
            <OverflowMenuButton key="menu" showOverflowMenu={showOverflowContextMenu} />,
            clickNicklistIcon && (
              <NickListIcon key={`nick list ${channel.id}`} channel={channel} onPress={clickNicklistIcon} />
            ),
          ]}
        />
      </div>
    );
  },
);
