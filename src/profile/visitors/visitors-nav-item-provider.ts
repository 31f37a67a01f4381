/*
 * Supplies the navigation entry for the visitors, with its title, icon, badge and tracking. The
 * badge service is loaded late, so the entry can appear before the visitor code is there. Left and
 * bottom navigation get the same entry apart from the tracking data.
 */
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { lazy } from '#core/container/dependencies.ts';
import { coreTexts } from '#core/i18n/core-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { LateService } from '#core/modules/late-service.ts';
import type { NavBarItem, NavBarItemProvider } from '#core/modules/nav-bar-item.ts';
import { $I18n } from '#core/service-ids.ts';
import { IconVisitors } from '#ui/icons/navigation-icons.ts';
import type { ProfileVisitorsBadgeService } from './profile-visitors-badge-service.ts';
import { $ProfileVisitorsBadgeService, profileVisitorsViewId } from './service-ids.ts';

/**
 * The keys are the values of placement, so a further placement needs an entry here.
 */
const clickTracking = {
  left: { contentType: AnalyticsCategory.SidebarNavigation, itemId: 'ProfileVisitor_Clicked' },
  bottom: { contentType: AnalyticsCategory.BottomNavigation, itemId: 'MoreView_ProfileVisitorClicked' },
};

export class VisitorsNavItemProvider implements NavBarItemProvider {
  static readonly inject = [$I18n, lazy($ProfileVisitorsBadgeService)] as const;

  private readonly badges: LateService<ProfileVisitorsBadgeService>;

  constructor(
    private readonly i18n: I18n,
    loadBadges: () => Promise<ProfileVisitorsBadgeService>,
  ) {
    // Wraps the loader so that getItems can read the service synchronously, without awaiting it.
    this.badges = new LateService(loadBadges);
  }

  /**
   * While the badge service isn't loaded, badge is undefined, the same value that stands for no
   * badge.
   */
  getItems(placement: 'left' | 'bottom'): readonly NavBarItem[] {
    return [
      {
        kind: 'view',
        category: 'Meet',
        title: this.i18n.format(coreTexts.profileVisitors),
        icon: IconVisitors,
        view: profileVisitorsViewId,
        badge: this.badges.service?.getNavBadgeCount(),
        clickTracking: clickTracking[placement],
        traceId: { id: 'Visitors_Opened' },
        priority: 7000,
      },
    ];
  }
}
