import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { lazy } from '#core/container/dependencies.ts';
import { coreTexts } from '#core/i18n/core-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { LateService } from '#core/modules/late-service.ts';
import type { NavBarItem, NavBarItemProvider } from '#core/modules/nav-bar-item.ts';
import { $I18n } from '#core/service-ids.ts';
import { IconMessage } from '#ui/icons/navigation-icons.ts';
import type { MessengerListService } from './lists/messenger-list-service.ts';
import { $MessengerListService, messengerViewId } from './service-ids.ts';

const clickTracking = {
  left: { contentType: AnalyticsCategory.SidebarNavigation, itemId: 'Messages_Clicked' },
  bottom: { contentType: AnalyticsCategory.BottomNavigation, itemId: 'Messages_Clicked' },
};

/** The messenger's navigation entry, with the number of unread messages. */
export class MessengerNavItemProvider implements NavBarItemProvider {
  static readonly inject = [$I18n, lazy($MessengerListService)] as const;

  private readonly lists: LateService<MessengerListService>;

  constructor(
    private readonly i18n: I18n,
    loadLists: () => Promise<MessengerListService>,
  ) {
    this.lists = new LateService(loadLists);
  }

  getItems(placement: 'left' | 'bottom'): readonly NavBarItem[] {
    return [
      {
        kind: 'view',
        category: 'Chat',
        title: this.i18n.format(coreTexts.messages),
        icon: IconMessage,
        view: messengerViewId,
        badge: this.lists.service?.unreadBadge,
        clickTracking: clickTracking[placement],
        priority: 9000,
        testId: 'nav-messenger',
      },
    ];
  }
}
