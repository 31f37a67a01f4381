/*
 * Supplies the settings' entry for the app's navigation. The entry opens the view behind
 * `settingsViewId` and differs between the two placements only in its click tracking.
 */
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { coreTexts } from '#core/i18n/core-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import type { NavBarItem, NavBarItemProvider } from '#core/modules/nav-bar-item.ts';
import { $I18n } from '#core/service-ids.ts';
import { IconSettings } from '#ui/icons/icons.ts';
import { settingsViewId } from './service-ids.ts';

/**
 * The keys must equal the placements, because `getItems` uses the placement as the index: 'bottom'
 * reports 'MoreView_SettingsClicked'.
 */
const clickTracking = {
  left: { contentType: AnalyticsCategory.SidebarNavigation, itemId: 'Settings_Clicked' },
  bottom: { contentType: AnalyticsCategory.BottomNavigation, itemId: 'MoreView_SettingsClicked' },
};

export class SettingsNavItemProvider implements NavBarItemProvider {
  static readonly inject = [$I18n] as const;

  constructor(private readonly i18n: I18n) {}

  /**
   * The title is formatted on each call, not stored in the provider.
   */
  getItems(placement: 'left' | 'bottom'): readonly NavBarItem[] {
    return [
      {
        kind: 'view',
        category: 'Murvels',
        title: this.i18n.format(coreTexts.settings),
        icon: IconSettings,
        view: settingsViewId,
        priority: 4000,
        clickTracking: clickTracking[placement],
      },
    ];
  }
}
