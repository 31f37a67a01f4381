import { engagementViewId } from '#apps/service-ids.ts';
import type { NavBarItem } from '#core/modules/nav-bar-item.ts';
import { picoraViewId } from '#engagement/picora/service-ids.ts';
import { sumBadgeCounts } from './badge-count.ts';

/** The member's choice for the place beside the menu: what they have last opened from the menu. */
export const dynamicSlotType = 'dynamic';

const MOST_ITEMS_WITHOUT_MENU = 4;
export const FIXED_ITEMS = 3;
/** Stand in the member's place when the entry of their choice isn't there. */
const fallbackViewIds = [picoraViewId.id, engagementViewId.id];

export const needsMenu = (items: readonly NavBarItem[]): boolean => items.length > MOST_ITEMS_WITHOUT_MENU;

/** The entries of the bottom bar, apart from the one that opens the menu. */
export function chooseBottomBarItems(
  items: readonly NavBarItem[],
  slotType: string,
  dynamicItem?: NavBarItem,
): readonly NavBarItem[] {
  if (!needsMenu(items)) return items;
  const fixed = items.slice(0, FIXED_ITEMS);
  const others = items.slice(FIXED_ITEMS);
  const chosen =
    slotType === dynamicSlotType
      ? getDynamicItem(fixed, others, dynamicItem)
      : (others.find(({ title }) => title === slotType) ?? findFallback(others));
  return chosen ? [...fixed, chosen] : fixed;
}

/** Stays when its feature no longer offers it, but then it has nothing new to tell. */
function getDynamicItem(fixed: readonly NavBarItem[], others: readonly NavBarItem[], item: NavBarItem | undefined) {
  if (!item || fixed.some(({ title }) => title === item.title)) return others[0];
  const current = others.find(({ title }) => title === item.title);
  return { ...item, badge: current?.badge, badgeColor: current?.badgeColor };
}

function findFallback(items: readonly NavBarItem[]): NavBarItem | undefined {
  const leadsTo = (viewId: string) => (item: NavBarItem) => item.kind === 'view' && item.view.id === viewId;
  return fallbackViewIds.map(viewId => items.find(leadsTo(viewId))).find(item => item !== undefined);
}

/** What is new behind the menu: everything that the bar doesn't show itself. */
export function getMenuBadge(items: readonly NavBarItem[], barItems: readonly NavBarItem[]): string | undefined {
  const shownTitles = barItems.map(({ title }) => title);
  return sumBadgeCounts(items.filter(({ title }) => !shownTitles.includes(title)).map(({ badge }) => badge));
}
