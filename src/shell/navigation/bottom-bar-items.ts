import { areSameText } from '#core/i18n/define-texts.ts';
import type { NavBarItem } from '#core/modules/nav-bar-item.ts';
import { sumBadgeCounts } from './badge-count.ts';

/** The setting in which the slot next to the menu shows the entry last opened from the menu. */
export const dynamicSlotType = 'dynamic';

const MOST_ITEMS_WITHOUT_MENU = 4;
export const FIXED_ITEMS = 3;

export const needsMenu = (items: readonly NavBarItem[]): boolean => items.length > MOST_ITEMS_WITHOUT_MENU;

/** Returns the entries of the bottom bar, without the menu itself. */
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

/**
 * Returns the entry chosen for the slot next to the menu. If it doesn't exist, returns the one with the highest
 * `slotPriority`.
 */
export function findSlotItem(items: readonly NavBarItem[], title: string | undefined): NavBarItem | undefined {
  const others = items.slice(FIXED_ITEMS);
  const candidates = others.filter(({ slotPriority }) => slotPriority !== undefined);
  return findByTitle(others, title) ?? candidates.toSorted((a, b) => b.slotPriority! - a.slotPriority!)[0];
}

/** Finds an entry by its title in any language, because the member may have changed the language since choosing it. */
export const findByTitle = (items: readonly NavBarItem[], title: string | undefined): NavBarItem | undefined =>
  title === undefined ? undefined : items.find(item => areSameText(item.title, title));

/** Returns the entry last opened from the menu. It stays there without a badge if its feature no longer provides it. */
function getDynamicItem(fixed: readonly NavBarItem[], others: readonly NavBarItem[], item: NavBarItem | undefined) {
  if (!item || fixed.some(({ title }) => title === item.title)) return others[0];
  const current = others.find(({ title }) => title === item.title);
  return { ...item, badge: current?.badge, badgeColor: current?.badgeColor };
}

/** Returns the badge of the menu, which counts all entries that aren't in the bar. */
export function getMenuBadge(items: readonly NavBarItem[], barItems: readonly NavBarItem[]): string | undefined {
  const shownTitles = barItems.map(({ title }) => title);
  return sumBadgeCounts(items.filter(({ title }) => !shownTitles.includes(title)).map(({ badge }) => badge));
}
