/*
 * Builds the overflow menu of the chat's title bar. A click on an entry logs an analytics event,
 * closes the overlay and then acts. Three entries send a slash command to the channel and show an
 * error in a snackbar, while the settings entry opens the channel settings as an overlay.
 */
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $FirebaseAnalyticsService, $I18n } from '#core/service-ids.ts';
import { settingsViewId } from '#settings/service-ids.ts';
import { useCloseThisOverlay } from '#shell/overlays/use-close-this-overlay.ts';
import { $ViewService } from '#shell/service-ids.ts';
import { IconChannelRating } from '#ui/icons/channel-icons.ts';
import { IconInfo, IconSettings } from '#ui/icons/icons.ts';
import { IconReport } from '#ui/icons/report-icon.ts';
import { Box } from '#ui/layout/box.tsx';
import { LineDivider } from '#ui/layout/line-divider.tsx';
import { ContextMenu } from '#ui/overlays/context-menu.tsx';
import { ContextMenuEntry } from '#ui/overlays/context-menu-entry.tsx';
import type { ContextMenuAnchor } from '#ui/overlays/place-context-menu.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { ChannelModel } from '../session/channel-model.ts';

const texts = defineTexts({
  info: { id: 'channelOverflowMenu.info', de: 'Channel-Info anzeigen', en: 'Show channel info' },
  rating: { id: 'channelOverflowMenu.rating', de: 'Channel-Bewertung anzeigen', en: 'Show channel rating' },
  report: { id: 'channelOverflowMenu.report', de: 'Channel melden', en: 'Report channel' },
  reportTooltip: {
    id: 'channelOverflowMenu.report.tooltip',
    de: 'Nur Nutzer-Channel können gemeldet werden.',
    en: 'Only user channels can be reported.',
  },
  settings: { id: 'channelOverflowMenu.settings', de: 'Einstellungen', en: 'Settings' },
});

interface ChatOverflowContextMenuProps {
  readonly channel: ChannelModel;
  /**
   * Position and size of the button that opened the menu. Its fields are spread into ContextMenu
   * as props.
   */
  readonly anchor: ContextMenuAnchor;
}

export const ChatOverflowContextMenu = createInjectedComponent(
  {
    name: 'ChatOverflowContextMenu',
    inject: { analytics: $FirebaseAnalyticsService, i18n: $I18n, snackbars: $SnackbarService, views: $ViewService },
    props: declareProps<ChatOverflowContextMenuProps>(),
  },
  function ChatOverflowContextMenu({ analytics, i18n, snackbars, views, channel, anchor }) {
    // Shared by the entries and by ContextMenu itself, which gets it as closeContextMenu.
    const close = useCloseThisOverlay();
    // Returns the click handler, so nothing runs during rendering. The menu is closed before `act`
    // starts, which keeps it from lying under or over the settings overlay that one entry opens. A
    // promise returned by `act` isn't awaited.
    const closeAnd = (event: string, act: () => void) => () => {
      analytics.logEvent(AnalyticsCategory.Chatraum, event);
      close();
      act();
    };
    // Also returns a function: send('/info') sends nothing until closeAnd calls the result after a
    // click.
    const send = (command: string) => async () => {
      // The answer arrives after the menu has been told to close, so an error can't be shown in
      // the menu itself and goes to the snackbar.
      const result = await channel.send(command);
      // A refused command comes back as a result with an error value and not as an exception, so
      // it has to be checked here. Success shows nothing.
      if (result.isError()) snackbars.showChangeError(result.value);
    };
    // Decides whether the channel can be reported. If false, the entry is disabled and the element
    // around it explains this in its title. If true, the title is undefined and no tooltip
    // appears.
    const { isMyChannel } = channel.groupInfo;
    return (
      <ContextMenu closeContextMenu={close} {...anchor}>
        <ContextMenuEntry
          icon={IconInfo}
          text={i18n.format(texts.info)}
          onClick={closeAnd('Titlebar_ChannelInfoClicked', send('/info'))}
        />
        <ContextMenuEntry
          icon={IconChannelRating}
          text={i18n.format(texts.rating)}
          onClick={closeAnd('Titlebar_ChannelRatingClicked', send('/usersatisfaction'))}
        />
        <div title={isMyChannel ? undefined : i18n.format(texts.reportTooltip)}>
          <ContextMenuEntry
            icon={IconReport}
            text={i18n.format(texts.report)}
            disabled={!isMyChannel}
            onClick={closeAnd('Titlebar_ReportChannelClicked', send(`/reportuserchannel ${channel.name}`))}
          />
        </div>
        <Box py="small">
          <LineDivider />
        </Box>
        <ContextMenuEntry
          icon={IconSettings}
          text={i18n.format(texts.settings)}
          onClick={closeAnd('Titlebar_SettingsClicked', () =>
            views.openViewAsOverlay(settingsViewId.with(state => state.root().withPath('ChannelSettings'))),
          )}
        />
      </ContextMenu>
    );
  },
);
