import type { ComponentType } from 'react';
import { defineServiceId } from '../container/service-id.ts';
import type { ViewId } from './view-id.ts';

/** The menu groups its entries by these. */
export const NavBarItemCategory = { Chat: 'Chat', Meet: 'Meet', Play: 'Play', Murvels: 'Murvels' } as const;
export type NavBarItemCategory = (typeof NavBarItemCategory)[keyof typeof NavBarItemCategory];

/** What a badge shows that tells no number: there is something new, or too much to count. */
export const badgeMark = '·';

interface NavBarItemBase {
  readonly category: NavBarItemCategory;
  /** Also tells the entries apart, wherever one of them is remembered. */
  readonly title: string;
  readonly menuTitle?: string;
  /** The highest comes first. */
  readonly priority: number;
  readonly badge?: string | number | null;
  readonly badgeColor?: string;
  readonly clickTracking?: { readonly contentType: string; readonly itemId: string };
  readonly testId?: string;
  /** Of the entries that have one, the highest fills the member's place in the bottom bar until they choose another. */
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
        /** Measures the time from the press until the view is there. */
        readonly traceId?: { readonly id: string };
      })
  | (NavBarItemBase & WithIcon & { readonly kind: 'link'; readonly url: string })
  | (NavBarItemBase & { readonly kind: 'favorite'; readonly iconUrl?: string; readonly parentView: ViewId });

/** Features give their entries for the left bar, and for the bottom bar with the menu. */
export interface NavBarItemProvider {
  getItems(placement: 'left' | 'bottom'): readonly NavBarItem[];
}

export const $NavBarItemProvider = defineServiceId<NavBarItemProvider>('$NavBarItemProvider');
