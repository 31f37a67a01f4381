import { bottomNavChannelSelectionEvent, sidebarChannelSelectionEvent } from '#core/analytics/channel-trackers.ts';
import { coreTexts } from '#core/i18n/core-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import type { NavBarItemProvider } from '#core/modules/nav-bar-item.ts';
import { IconChannels } from '#ui/icons/navigation-icons.ts';
import { channelListViewId } from '../service-ids.ts';

export const createChannelsNavItemProvider = (i18n: I18n): NavBarItemProvider => ({
  getItems: placement => [
    {
      kind: 'view',
      category: 'Chat',
      title: i18n.format(coreTexts.channels),
      icon: IconChannels,
      view: channelListViewId,
      onClick: () => {
        const event = placement === 'left' ? sidebarChannelSelectionEvent : bottomNavChannelSelectionEvent;
        event.track('ChannelSelection_Clicked');
      },
      priority: 10_000,
      testId: 'nav-channel-list',
    },
  ],
});
