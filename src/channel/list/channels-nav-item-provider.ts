import { bottomNavChannelSelectionEvent, sidebarChannelSelectionEvent } from '#core/analytics/channel-trackers.ts';
import { coreTexts } from '#core/i18n/core-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import type { NavBarItem, NavBarItemProvider } from '#core/modules/nav-bar-item.ts';
import { $I18n } from '#core/service-ids.ts';
import { IconChannels } from '#ui/icons/navigation-icons.ts';
import { channelListViewId } from '../service-ids.ts';

export class ChannelsNavItemProvider implements NavBarItemProvider {
  static readonly inject = [$I18n] as const;

  constructor(private readonly i18n: I18n) {}

  getItems(placement: 'left' | 'bottom'): readonly NavBarItem[] {
    const event = placement === 'left' ? sidebarChannelSelectionEvent : bottomNavChannelSelectionEvent;
    return [
      {
        kind: 'view',
        category: 'Chat',
        title: this.i18n.format(coreTexts.channels),
        icon: IconChannels,
        view: channelListViewId,
        onClick: () => event.track('ChannelSelection_Clicked'),
        priority: 10_000,
        testId: 'nav-channel-list',
      },
    ];
  }
}
