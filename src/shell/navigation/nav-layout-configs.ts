import type { ShadowPreset } from '#ui/theme/shadows.ts';

export type NavLayoutName = 'leftAbsolute' | 'leftRelative' | 'minimalBottom' | 'minimalLeft';

/** Where the navigation bar stands, and how it behaves there. */
export interface NavLayoutConfig {
  readonly navLocation: 'left' | 'bottom';
  /** "full" has the member's profile and all entries by group, "minimal" only the few that fit. */
  readonly shownItems: 'full' | 'minimal';
  /** A bar above the content is drawn over it, one below takes room beside it. */
  readonly zIndex: 'aboveContent' | 'belowContent';
  readonly shadow: ShadowPreset | ((isCollapsed: boolean) => ShadowPreset);
  readonly contentMarginLeft?: number;
  readonly extendOptions: {
    /** What happens to a collapsed or extended bar when the window comes to this form. */
    readonly typeChangeAction: 'none' | 'collapse' | 'extendUnlessPreviouslyCollapsed';
    readonly canBeExtended?: boolean;
    readonly overlayContentIfExtended?: boolean;
    /** The member finds the bar as they left it. */
    readonly useStoredState?: boolean;
  };
}

export const collapsedNavWidth = 56;
export const extendedNavWidth = 240;
export const bottomNavBarHeight = 64;

const liftedIfExtended = (isCollapsed: boolean) => (isCollapsed ? 'Shadow2' : 'Shadow4');

export const navLayoutConfigs: Readonly<Record<NavLayoutName, NavLayoutConfig>> = {
  leftAbsolute: {
    navLocation: 'left',
    shownItems: 'full',
    zIndex: 'aboveContent',
    shadow: liftedIfExtended,
    contentMarginLeft: collapsedNavWidth,
    extendOptions: { typeChangeAction: 'collapse', canBeExtended: true, overlayContentIfExtended: true },
  },
  leftRelative: {
    navLocation: 'left',
    shownItems: 'full',
    zIndex: 'belowContent',
    shadow: liftedIfExtended,
    extendOptions: { typeChangeAction: 'extendUnlessPreviouslyCollapsed', canBeExtended: true, useStoredState: true },
  },
  minimalBottom: {
    navLocation: 'bottom',
    shownItems: 'minimal',
    zIndex: 'aboveContent',
    shadow: 'none',
    extendOptions: { typeChangeAction: 'none' },
  },
  minimalLeft: {
    navLocation: 'left',
    shownItems: 'minimal',
    zIndex: 'belowContent',
    shadow: 'Shadow2',
    extendOptions: { typeChangeAction: 'none' },
  },
};
