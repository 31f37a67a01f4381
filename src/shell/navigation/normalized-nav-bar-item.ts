import type { NavBarItem, NavBarItemCategory } from '#core/modules/nav-bar-item.ts';

/** Where entries are shown. Features give entries for "left" and "bottom"; the menu is made of the latter. */
export type NavBarPlacement = 'left' | 'bottom' | 'menu';

/** An entry ready to be drawn: its press does all that belongs to it. */
export interface NormalizedNavBarItem
  extends Pick<NavBarItem, 'title' | 'menuTitle' | 'category' | 'badgeColor' | 'testId'> {
  readonly active: boolean;
  readonly badge?: string;
  readonly icon?: Extract<NavBarItem, { kind: 'view' }>['icon'];
  /** The picture of a favourite app, in place of an icon. */
  readonly iconUrl?: string;
  /** Opens in a new window after the press. */
  readonly url?: string;
  onClick(): void;
}

export type CategorizedItems = Readonly<Partial<Record<NavBarItemCategory, readonly NormalizedNavBarItem[]>>>;
