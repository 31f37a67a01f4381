import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { lazy } from '#core/container/dependencies.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { coreTexts } from '#core/i18n/core-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { LateService } from '#core/modules/late-service.ts';
import type { NavBarItem, NavBarItemProvider } from '#core/modules/nav-bar-item.ts';
import { $I18n } from '#core/service-ids.ts';
import { IconChannel } from '#ui/icons/navigation-icons.ts';
import { $ActiveChannelService, channelViewId } from './service-ids.ts';

type ActiveChannels = ServiceOf<typeof $ActiveChannelService>;

/**
 * Adds an entry that returns to the current channel. Only used in the bottom bar, because the left bar has the channel
 * list.
 */
export class ChatNavItemProvider implements NavBarItemProvider {
  static readonly inject = [$I18n, lazy($ActiveChannelService)] as const;

  private readonly channels: LateService<ActiveChannels>;

  constructor(
    private readonly i18n: I18n,
    loadActiveChannels: () => Promise<ActiveChannels>,
  ) {
    this.channels = new LateService(loadActiveChannels);
  }

  getItems(placement: 'left' | 'bottom'): readonly NavBarItem[] {
    if (placement === 'left') return [];
    const fallback = this.i18n.format(coreTexts.chat);
    const title = this.channels.service?.activeChannel?.name ?? fallback;
    return [
      {
        kind: 'view',
        category: 'Chat',
        title,
        menuTitle: title === fallback ? title : `${title} ${this.i18n.format(coreTexts.activeChannel)}`,
        icon: IconChannel,
        view: channelViewId,
        clickTracking: { contentType: AnalyticsCategory.BottomNavigation, itemId: 'Chat_Clicked' },
        priority: 9500,
      },
    ];
  }
}
