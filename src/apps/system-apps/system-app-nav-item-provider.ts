import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { lazy } from '#core/container/dependencies.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { declareMessage } from '#core/i18n/message-descriptor.ts';
import { LateService } from '#core/modules/late-service.ts';
import type { NavBarItem, NavBarItemProvider } from '#core/modules/nav-bar-item.ts';
import { $I18n } from '#core/service-ids.ts';
import { IconGame, IconSmiley, IconTrophy } from '#ui/icons/navigation-icons.ts';
import { $EngagementAppView, engagementViewId, globalAppsViewId, smileyTradeViewId } from '../service-ids.ts';
import type { EngagementAppView } from './engagement-app-view.ts';

const quests = declareMessage({ id: 'engagement-system.title', defaultFormat: 'Quests' });

const trackingOf = (placement: 'left' | 'bottom', itemId: string) =>
  placement === 'left'
    ? { contentType: AnalyticsCategory.SidebarNavigation, itemId }
    : { contentType: AnalyticsCategory.BottomNavigation, itemId: `MoreView_${itemId}` };

/** Quests with the number of rewards to collect, the games, and the smiley trade. */
export class SystemAppNavItemProvider implements NavBarItemProvider {
  static readonly inject = [$I18n, lazy($EngagementAppView)] as const;

  private readonly engagement: LateService<EngagementAppView>;

  constructor(
    private readonly i18n: I18n,
    loadEngagement: () => Promise<EngagementAppView>,
  ) {
    this.engagement = new LateService(loadEngagement);
  }

  getItems(placement: 'left' | 'bottom'): readonly NavBarItem[] {
    return [
      {
        kind: 'view',
        category: 'Play',
        title: this.i18n.format(quests),
        icon: IconTrophy,
        view: engagementViewId,
        badge: this.engagement.service?.badgeCount,
        clickTracking: trackingOf(placement, 'EngagementSystem_TaskOverview_Clicked'),
        priority: 5000,
      },
      {
        kind: 'view',
        category: 'Play',
        title: 'Apps und Spiele',
        icon: IconGame,
        view: globalAppsViewId,
        clickTracking: trackingOf(placement, 'GlobalApps_Overview_Clicked'),
        priority: 4500,
      },
      {
        kind: 'view',
        category: 'Play',
        title: 'Smiley-Börse',
        icon: IconSmiley,
        view: smileyTradeViewId,
        clickTracking: trackingOf(placement, 'SmileyTrade_TradeOverview_Clicked'),
        priority: 3000,
      },
    ];
  }
}
