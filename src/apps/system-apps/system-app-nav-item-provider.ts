/*
 * Builds the navigation entries of the system apps for the side bar and the bottom bar. The fixed
 * entries are there from the start. Badges and favourites come from services that load later and
 * are left out until then. Priorities hold the groups together: quests at 5000, the overview at
 * 4500 with the favourites just below, and the smiley trade at 3000.
 */
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { lazy } from '#core/container/dependencies.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { LateService } from '#core/modules/late-service.ts';
import type { NavBarItem, NavBarItemProvider } from '#core/modules/nav-bar-item.ts';
import { $I18n } from '#core/service-ids.ts';
import { IconGame, IconSmiley, IconTrophy } from '#ui/icons/navigation-icons.ts';
import {
  $EngagementAppView,
  $GlobalAppView,
  engagementViewId,
  globalAppsViewId,
  smileyTradeViewId,
} from '../service-ids.ts';
import type { EngagementAppView } from './engagement-app-view.ts';
import type { GlobalAppView } from './global-app-view.ts';

const texts = defineTexts({ quests: { id: 'engagement-system.title', de: 'Quests', en: 'Quests' } });

/**
 * Also the base for the favourites, which count down from it: the first gets 4499, the second
 * 4498.
 */
const APPS_PRIORITY = 4500;

/**
 * The bottom bar gets a prefix, so that clicks on the same entry can be told apart:
 * 'GlobalApps_Overview_Clicked' becomes 'MoreView_GlobalApps_Overview_Clicked'.
 */
const trackingOf = (placement: 'left' | 'bottom', itemId: string) =>
  placement === 'left'
    ? { contentType: AnalyticsCategory.SidebarNavigation, itemId }
    : { contentType: AnalyticsCategory.BottomNavigation, itemId: `MoreView_${itemId}` };

/**
 * The navigation entries for the quests (with the number of rewards to collect), the games, the favourite apps and the
 * smiley trade.
 */
export class SystemAppNavItemProvider implements NavBarItemProvider {
  /**
   * `lazy` injects functions that load the services, so creating this provider doesn't require
   * their code.
   */
  static readonly inject = [$I18n, lazy($EngagementAppView), lazy($GlobalAppView)] as const;

  /**
   * Its `service` is undefined until loading has finished, hence the optional access wherever it
   * is read.
   */
  private readonly engagement: LateService<EngagementAppView>;
  private readonly globalApps: LateService<GlobalAppView>;

  constructor(
    private readonly i18n: I18n,
    loadEngagement: () => Promise<EngagementAppView>,
    loadGlobalApps: () => Promise<GlobalAppView>,
  ) {
    this.engagement = new LateService(loadEngagement);
    this.globalApps = new LateService(loadGlobalApps);
  }

  /**
   * Builds a new list on each call from what has loaded so far. The order in the list matches the
   * priorities, so a new entry needs a fitting place in both.
   */
  getItems(placement: 'left' | 'bottom'): readonly NavBarItem[] {
    return [
      {
        kind: 'view',
        category: 'Play',
        title: this.i18n.format(texts.quests),
        icon: IconTrophy,
        view: engagementViewId,
        badge: this.engagement.service?.badgeCount,
        clickTracking: trackingOf(placement, 'EngagementSystem_TaskOverview_Clicked'),
        priority: 5000,
        slotPriority: 1,
      },
      {
        kind: 'view',
        category: 'Play',
        title: 'Apps und Spiele',
        icon: IconGame,
        view: globalAppsViewId,
        clickTracking: trackingOf(placement, 'GlobalApps_Overview_Clicked'),
        priority: APPS_PRIORITY,
      },
      ...this.getFavorites(placement),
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

  /** The favourites appear below the overview, in the member's order. */
  private getFavorites(placement: 'left' | 'bottom'): readonly NavBarItem[] {
    // Before the service has loaded there are no favourites, and the overview is directly followed
    // by the smiley trade.
    const { service } = this.globalApps;
    const favorites = service?.favoriteApps ?? [];
    // A badge count of 0 becomes undefined, so no empty badge is passed on. The index keeps the
    // member's order by lowering the priority with each app.
    return favorites.map(({ name, iconUrl, badgeCount, openCommand }, index) => ({
      kind: 'favorite',
      category: 'Play',
      title: name,
      iconUrl,
      parentView: globalAppsViewId,
      badge: badgeCount > 0 ? badgeCount : undefined,
      clickTracking: trackingOf(placement, `GlobalApps_${name}_Clicked`),
      priority: APPS_PRIORITY - index - 1,
      // A favourite without a command stays in the list, but a click on it does nothing.
      onClick: () => openCommand && service?.executeSlashCommand(openCommand),
    }));
  }
}
