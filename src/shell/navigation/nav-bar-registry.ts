import { action, computed, computedStruct, type IComputedValue, observable, observableRef } from 'mobx';
import { $GlobalAppsAppViewer, globalAppsViewId } from '#apps/service-ids.ts';
import { $UserService } from '#connection/service-ids.ts';
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import { lazy, many } from '#core/container/dependencies.ts';
import { runNamedAction, watchValue } from '#core/container/reactions.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { reportFailure } from '#core/failures/report-failure.ts';
import { failUnexpectedCase } from '#core/foundation/assertion-error.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { LateService } from '#core/modules/late-service.ts';
import {
  $NavBarItemProvider,
  type NavBarItem,
  type NavBarItemCategory,
  type NavBarItemProvider,
} from '#core/modules/nav-bar-item.ts';
import type { ViewId } from '#core/modules/view-id.ts';
import type { ScreenService } from '#core/screen/screen-service.ts';
import { $FirebaseAnalyticsService, $I18n, $LocalStorage, $ScreenService } from '#core/service-ids.ts';
import type { LocalStorage } from '#core/storage/local-storage.ts';
import { $PromotionService } from '#engagement/promotion/service-ids.ts';
import { $ClientSettingsService } from '#settings/service-ids.ts';
import { IconMenu } from '#ui/icons/icons.ts';
import { colorToRgba } from '#ui/theme/color.ts';
import { $ViewService } from '../service-ids.ts';
import type { ViewService } from '../views/view-service.ts';
import { formatBadgeCount } from './badge-count.ts';
import { chooseBottomBarItems, FIXED_ITEMS, findSlotItem, getMenuBadge, needsMenu } from './bottom-bar-items.ts';
import { MemberSlot, type SlotOwner, type SlotSettings } from './member-slot.ts';
import { menuOpenerEvent } from './navigation-events.ts';
import { navigationTexts } from './navigation-texts.ts';
import type { CategorizedItems, NavBarPlacement, NormalizedNavBarItem } from './normalized-nav-bar-item.ts';
import { openViewByEntry } from './open-view-by-entry.ts';
import { navigationViewId } from './service-ids.ts';

interface GlobalApps {
  readonly app: Pick<NonNullable<ServiceOf<typeof $GlobalAppsAppViewer>['app']>, 'title'> | undefined;
}
type Promotions = Pick<ServiceOf<typeof $PromotionService>, 'activeHappyHour'>;

/** Entries that are added within this time after the login aren't late, in ms. The device remembers most of them. */
const START_TIME_MS = 300;

/** Builds the navigation bars and the menu from the entries of all features. */
export class NavBarRegistry {
  static readonly inject = [
    many($NavBarItemProvider),
    $ViewService,
    $ScreenService,
    $ClientSettingsService,
    $FirebaseAnalyticsService,
    $LocalStorage,
    $I18n,
    $PromotionService,
    lazy($GlobalAppsAppViewer),
    $UserService,
  ] as const;

  readonly dispose = Disposable.fn();

  private readonly items: Readonly<Record<'left' | 'bottom', IComputedValue<readonly NavBarItem[]>>>;
  private readonly slot: MemberSlot;
  private readonly globalApps: LateService<GlobalApps>;
  /** The ids of the entries that may be shown. Undefined unless late entries have to wait. */
  @observableRef private accessor shownIds: ReadonlySet<string> | undefined;
  @observable private accessor waitCount = 0;
  @observable private accessor hasStarted = false;

  constructor(
    providers: readonly NavBarItemProvider[],
    private readonly views: ViewService,
    private readonly screen: ScreenService,
    settings: SlotSettings,
    private readonly analytics: FirebaseAnalyticsService,
    storage: LocalStorage,
    private readonly i18n: I18n,
    private readonly promotions: Promotions,
    loadGlobalApps: () => Promise<GlobalApps>,
    users: SlotOwner,
  ) {
    this.items = { left: collectItems(providers, 'left'), bottom: collectItems(providers, 'bottom') };
    const isSlotItemPending = () => providers.some(provider => provider.isSlotItemPending);
    this.slot = this.dispose.track(
      new MemberSlot(settings, storage, users, () => this.items.bottom.get(), isSlotItemPending),
    );
    this.globalApps = new LateService(loadGlobalApps);
    this.dispose.track([
      disposableTimeout(START_TIME_MS, () => runNamedAction('Start is over', () => (this.hasStarted = true))),
      Disposable.create(
        watchValue(
          { name: 'Late entries have to wait' },
          () => this.hasStarted && this.waitCount > 0,
          isWaiting => {
            const items = [...this.getItems('left'), ...this.getItems('bottom')];
            this.shownIds = isWaiting ? new Set(items.map(getItemId)) : undefined;
          },
        ),
      ),
    ]);
  }

  /** Returns all entries, most important first. */
  getItems(placement: 'left' | 'bottom'): readonly NavBarItem[] {
    const { shownIds } = this;
    const items = this.items[placement].get();
    return shownIds ? items.filter(item => shownIds.has(getItemId(item))) : items;
  }

  /**
   * Lets entries that are added late wait until the returned function is called. Used while the member is choosing an
   * entry, because late ones would move the others away.
   */
  @action('Let late entries wait') delayLateItems(): () => void {
    this.waitCount++;
    return () => runNamedAction('Show late entries', () => this.waitCount--);
  }

  getBottomItems(): readonly NormalizedNavBarItem[] {
    return this.bottomItems.map(item => this.normalizeItem(item, 'bottom'));
  }

  /** Returns the entries in groups. The groups have the order of their first entries. */
  getCategorizedItems(placement: 'left' | 'menu'): CategorizedItems {
    const categories: Partial<Record<NavBarItemCategory, NormalizedNavBarItem[]>> = {};
    for (const item of placement === 'menu' ? this.menuItems : this.getItems(placement)) {
      categories[item.category] ??= [];
      categories[item.category]?.push(this.normalizeItem(item, placement));
    }
    return categories;
  }

  /** Returns the entry last opened from the menu. Undefined unless the member has chosen to see it in the bar. */
  getDynamicItem(): NavBarItem | undefined {
    return this.slot.dynamicItem;
  }

  /** Returns "dynamic" or the title of an entry. */
  getSelectedSlotType(): string {
    return this.slot.type ?? this.getSlotItem()?.title ?? '';
  }

  /** Returns the entry that the member has chosen for the slot next to the menu, or the default one. */
  getSlotItem(): NavBarItem | undefined {
    return findSlotItem(this.getItems('bottom'), this.slot.type);
  }

  get isSlotAwaited(): boolean {
    return this.slot.isAwaited;
  }

  setSelectedSlotType(slotType: string): void {
    this.slot.select(slotType);
  }

  /** Whether the view can be reached from the bottom bar, so that it needs no close button. */
  viewInsideBottomNav(viewId: ViewId, includeFavorites = false): boolean {
    if (!this.screen.isStackedLayout) return false;
    return this.isInBottomBar(viewId) || (includeFavorites && this.hasFavoriteInBar);
  }

  /** Late entries don't have to wait here: they only take the slot next to the menu, which is kept free for them. */
  @computed private get bottomItems(): readonly NavBarItem[] {
    const items = this.items.bottom.get();
    const chosen = chooseBottomBarItems(items, this.slot.type, this.getDynamicItem());
    const shown = this.slot.isAwaited ? chosen.slice(0, FIXED_ITEMS) : chosen;
    return needsMenu(items) ? [...shown, this.createMenuItem(getMenuBadge(items, shown))] : shown;
  }

  /** A separate value, because every open view reads it and it doesn't change with a badge. */
  @computedStruct private get barViewIds(): readonly string[] {
    return this.bottomItems.flatMap(item => (item.kind === 'view' ? item.view.id : []));
  }

  @computed private get hasFavoriteInBar(): boolean {
    return this.bottomItems.some(({ kind }) => kind === 'favorite');
  }

  @computed private get menuItems(): readonly NavBarItem[] {
    const items = this.getItems('bottom');
    return needsMenu(items) ? items : [];
  }

  /** A happy hour is more important than the badge and replaces it. */
  private createMenuItem(badge: string | undefined): NavBarItem {
    const { activeHappyHour } = this.promotions;
    return {
      kind: 'view',
      category: 'Murvels',
      title: this.i18n.format(navigationTexts.menu),
      icon: IconMenu,
      view: navigationViewId,
      priority: 0,
      badge: activeHappyHour ? '%' : badge,
      badgeColor: colorToRgba(activeHappyHour?.color),
      onClick: () => menuOpenerEvent.track('More_Clicked'),
    };
  }

  private normalizeItem(item: NavBarItem, placement: NavBarPlacement): NormalizedNavBarItem {
    const { title, menuTitle, category, badgeColor, testId } = item;
    return {
      id: getItemId(item),
      title,
      menuTitle,
      category,
      badgeColor,
      testId,
      badge: formatBadgeCount(item.badge),
      active: this.isActive(item, placement),
      ...(item.kind === 'favorite' ? { iconUrl: item.iconUrl } : { icon: item.icon }),
      url: item.kind === 'link' ? item.url : undefined,
      onClick: () => this.press(item, placement),
    };
  }

  private press(item: NavBarItem, placement: NavBarPlacement): void {
    if (item.kind === 'favorite' && this.globalApps.service?.app?.title === item.title) {
      this.views.openView(globalAppsViewId);
      return;
    }
    if (placement === 'menu') this.updateDynamicItem(item);
    if (item.kind === 'view' && item.traceId) this.analytics.startTrace(item.traceId);
    if (item.clickTracking) this.analytics.logEvent(item.clickTracking.contentType, item.clickTracking.itemId);
    item.onClick?.();
    if (item.kind !== 'view') return;
    if (this.opensAsLayer(item)) this.views.openViewAsOverlay(item.view);
    else openViewByEntry(this.views, item.view, placement);
  }

  /** Whether the entry opens above the current view without closing it, as the settings do in a narrow window. */
  private opensAsLayer({ category, view }: Extract<NavBarItem, { kind: 'view' }>): boolean {
    return this.screen.isStackedLayout && category === 'Murvels' && !view.equals(navigationViewId);
  }

  private updateDynamicItem(item: NavBarItem): void {
    const isCandidate = (item.kind === 'view' || item.kind === 'favorite') && item.category !== 'Murvels';
    const isFixed = this.bottomItems.slice(0, FIXED_ITEMS).some(({ title }) => title === item.title);
    if (this.slot.isDynamic && isCandidate && !isFixed) this.slot.remember(item);
  }

  private isActive(item: NavBarItem, placement: NavBarPlacement): boolean {
    switch (item.kind) {
      case 'view':
        return placement !== 'menu' && this.isViewActive(item.view, placement);
      case 'favorite':
        return this.isAppActive(item.title);
      case 'custom':
      case 'link':
        return false;
      default:
        return failUnexpectedCase(item);
    }
  }

  /**
   * In the bottom bar, an entry is also active while a view opened from it is shown, unless that view has an entry of
   * its own.
   */
  private isViewActive(viewId: ViewId, placement: 'left' | 'bottom'): boolean {
    if (this.views.findView(viewId)) {
      const isAppOpen = viewId.equals(globalAppsViewId) && this.globalApps.service?.app;
      return !isAppOpen || this.isInBottomBar(viewId);
    }
    if (placement === 'left' || (viewId.equals(navigationViewId) && this.slot.isDynamic)) return false;
    return this.views.visibleViews.some(({ viewConfig, state }) => {
      return viewConfig.getParentViewId?.(state).equals(viewId) && !this.isInBottomBar(viewConfig.viewId);
    });
  }

  private isAppActive(title: string): boolean {
    const openTitle = this.globalApps.service?.app?.title;
    return Boolean(openTitle?.includes(title) && this.views.findView(globalAppsViewId));
  }

  private isInBottomBar(viewId: ViewId): boolean {
    return this.barViewIds.includes(viewId.id);
  }
}

const getItemId = (item: NavBarItem): string => `${item.kind} ${item.kind === 'view' ? item.view.id : item.title}`;

/**
 * Caches the entries of each feature until one of them changes, so that a new message only recalculates those of the
 * messenger. If a feature throws an error, its previous entries are kept.
 */
function collectItems(providers: readonly NavBarItemProvider[], placement: 'left' | 'bottom') {
  const lists = providers.map(provider => {
    let items: readonly NavBarItem[] = [];
    return computed(() => {
      try {
        items = provider.getItems(placement);
      } catch (error) {
        reportFailure('Navigation entries could not be made', error);
      }
      return items;
    });
  });
  return computed(() => lists.flatMap(list => list.get()).sort((a, b) => b.priority - a.priority));
}
