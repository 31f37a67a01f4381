import { areSameText } from '#core/i18n/define-texts.ts';
import type { NavBarItem } from '#core/modules/nav-bar-item.ts';
import { sumBadgeCounts } from './badge-count.ts';

/** The member's choice for the place beside the menu: what they have last opened from the menu. */
export const dynamicSlotType = 'dynamic';

const MOST_ITEMS_WITHOUT_MENU = 4;
export const FIXED_ITEMS = 3;

export const needsMenu = (items: readonly NavBarItem[]): boolean => items.length > MOST_ITEMS_WITHOUT_MENU;

/** The entries of the bottom bar, apart from the one that opens the menu. */
export function chooseBottomBarItems(
  items: readonly NavBarItem[],
  slotType: string | undefined,
  dynamicItem?: NavBarItem,
): readonly NavBarItem[] {
  if (!needsMenu(items)) return items;
  const fixed = items.slice(0, FIXED_ITEMS);
  const chosen =
    slotType === dynamicSlotType
      ? getDynamicItem(fixed, items.slice(FIXED_ITEMS), dynamicItem)
      : findSlotItem(items, slotType);
  return chosen ? [...fixed, chosen] : fixed;
}

/** The entry that the member has chosen for the place beside the menu, else the one that stands in for it. */
export function findSlotItem(items: readonly NavBarItem[], title: string | undefined): NavBarItem | undefined {
  const others = items.slice(FIXED_ITEMS);
  const standIns = others.filter(({ slotPriority }) => slotPriority !== undefined);
  return findByTitle(others, title) ?? standIns.toSorted((a, b) => b.slotPriority! - a.slotPriority!)[0];
}

/** The member may have chosen the entry in another language. */
export const findByTitle = (items: readonly NavBarItem[], title: string | undefined): NavBarItem | undefined =>
  title === undefined ? undefined : items.find(item => areSameText(item.title, title));

/** Stays when its feature no longer offers it, but then it has nothing new to tell. */
function getDynamicItem(fixed: readonly NavBarItem[], others: readonly NavBarItem[], item: NavBarItem | undefined) {
  if (!item || fixed.some(({ title }) => title === item.title)) return others[0];
  const current = others.find(({ title }) => title === item.title);
  return { ...item, badge: current?.badge, badgeColor: current?.badgeColor };
}

/** What is new behind the menu: everything that the bar doesn't show itself. */
export function getMenuBadge(items: readonly NavBarItem[], barItems: readonly NavBarItem[]): string | undefined {
  const shownTitles = barItems.map(({ title }) => title);
  return sumBadgeCounts(items.filter(({ title }) => !shownTitles.includes(title)).map(({ badge }) => badge));
}
