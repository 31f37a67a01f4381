import type { NavBarItem, NavBarItemCategory } from '#core/modules/nav-bar-item.ts';

/**
 * Where entries are shown. Features provide entries for "left" and "bottom". The menu consists of those for "bottom".
 */
export type NavBarPlacement = 'left' | 'bottom' | 'menu';

/** An entry that is ready to be shown. `onClick` does everything that a press should do. */
export interface NormalizedNavBarItem
  extends Pick<NavBarItem, 'title' | 'menuTitle' | 'category' | 'badgeColor' | 'testId'> {
  /** Stays the same when the title changes. Unique, unlike the title: a channel and a game may have the same name. */
  readonly id: string;
  readonly active: boolean;
  readonly badge?: string;
  readonly icon?: Extract<NavBarItem, { kind: 'view' }>['icon'];
  /** The picture of a favourite app, shown instead of an icon. */
  readonly iconUrl?: string;
  /** A URL that is opened in a new window after the press. */
  readonly url?: string;
  onClick(): void;
}

export type CategorizedItems = Readonly<Partial<Record<NavBarItemCategory, readonly NormalizedNavBarItem[]>>>;
