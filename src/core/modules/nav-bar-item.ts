import type { ComponentType } from 'react';
import { defineServiceId } from '../container/service-id.ts';
import type { ViewId } from './view-id.ts';

/** The categories by which the menu groups its entries. */
export const NavBarItemCategory = { Chat: 'Chat', Meet: 'Meet', Play: 'Play', Murvels: 'Murvels' } as const;
export type NavBarItemCategory = (typeof NavBarItemCategory)[keyof typeof NavBarItemCategory];

/** Shown in a badge instead of a number if there is something new, or too much to count. */
export const badgeMark = '·';

interface NavBarItemBase {
  readonly category: NavBarItemCategory;
  /** Shown to the member, and stored in the settings to identify the entry. */
  readonly title: string;
  readonly menuTitle?: string;
  /** Entries with a higher priority come first. */
  readonly priority: number;
  readonly badge?: string | number | null;
  readonly badgeColor?: string;
  readonly clickTracking?: { readonly contentType: string; readonly itemId: string };
  readonly testId?: string;
  /**
   * The entry with the highest value is shown next to the menu in the bottom bar, until the member chooses another one.
   */
  readonly slotPriority?: number;
  onClick?(): void;
}

interface WithIcon {
  readonly icon: ComponentType<{ readonly size?: 'base' | 'large'; readonly color?: string }>;
}

/** An entry of the navigation bar and the menu. */
export type NavBarItem =
  | (NavBarItemBase & WithIcon & { readonly kind: 'custom'; onClick(): void })
  | (NavBarItemBase &
      WithIcon & {
        readonly kind: 'view';
        readonly view: ViewId;
        /** Measures the time from the press until the view is visible. */
        readonly traceId?: { readonly id: string };
      })
  | (NavBarItemBase & WithIcon & { readonly kind: 'link'; readonly url: string })
  | (NavBarItemBase & { readonly kind: 'favorite'; readonly iconUrl?: string; readonly parentView: ViewId });

/** Provides the navigation entries of a feature. Those for "bottom" are also used in the menu. */
export interface NavBarItemProvider {
  getItems(placement: 'left' | 'bottom'): readonly NavBarItem[];
  /**
   * Whether the feature doesn't know yet if the member has its entry with a `slotPriority`. The slot next to the menu
   * stays empty until then, unless the member has chosen another entry.
   */
  readonly isSlotItemPending?: boolean;
}

export const $NavBarItemProvider = defineServiceId<NavBarItemProvider>('$NavBarItemProvider');
