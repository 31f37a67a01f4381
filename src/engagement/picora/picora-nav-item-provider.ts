/*
 * Builds the navigation entry from the state of the badge service, which is loaded late. Until
 * that service is there, the entry counts as pending and the list of items is empty; afterwards
 * the badge service decides on visibility and badge content.
 */
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { lazy } from '#core/container/dependencies.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { LateService } from '#core/modules/late-service.ts';
import type { NavBarItem, NavBarItemProvider } from '#core/modules/nav-bar-item.ts';
import { $I18n } from '#core/service-ids.ts';
import { IconPicora } from '#ui/icons/navigation-icons.ts';
import type { PicoraBadgeService } from './picora-badge-service.ts';
import { $PicoraBadgeService, picoraViewId } from './service-ids.ts';

const texts = defineTexts({ title: { id: 'NAVBAR_ITEM_PICORA', de: 'Picora', en: 'Picora' } });

/**
 * Both placements report the same item id and differ in the category, so clicks in the sidebar and
 * the bottom bar can be told apart.
 */
const clickTracking = {
  left: { contentType: AnalyticsCategory.SidebarNavigation, itemId: 'Picora_Clicked' },
  bottom: { contentType: AnalyticsCategory.BottomNavigation, itemId: 'Picora_Clicked' },
};

/** The game's navigation entry, for members who take part. */
export class PicoraNavItemProvider implements NavBarItemProvider {
  static readonly inject = [$I18n, lazy($PicoraBadgeService)] as const;

  private readonly badges: LateService<PicoraBadgeService>;

  constructor(
    private readonly i18n: I18n,
    loadBadges: () => Promise<PicoraBadgeService>,
  ) {
    this.badges = new LateService(loadBadges);
  }

  get isSlotItemPending(): boolean {
    // An unloaded service counts as pending, so "not known yet" differs from "known to be hidden",
    // although `getItems` returns an empty list in both cases.
    return this.badges.service?.isNavIconPending ?? true;
  }

  getItems(placement: 'left' | 'bottom'): readonly NavBarItem[] {
    const badges = this.badges.service;
    // Covers two cases: the badge service hasn't loaded, or it has and hides the icon.
    if (!badges?.getNavIconVisible()) return [];
    return [
      {
        kind: 'view',
        category: 'Meet',
        title: this.i18n.format(texts.title),
        icon: IconPicora,
        view: picoraViewId,
        badge: badges.getNavBadgeContent(),
        clickTracking: clickTracking[placement],
        priority: 8000,
        slotPriority: 2,
      },
    ];
  }
}
