import type { ShadowPreset } from '#ui/theme/shadows.ts';
import { collapsedNavWidth } from './sizes.ts';

export type NavLayoutName = 'leftAbsolute' | 'leftRelative' | 'minimalBottom' | 'minimalLeft';

/** Where the navigation bar stands, and how it behaves there. */
export interface NavLayoutConfig {
  readonly navLocation: 'left' | 'bottom';
  /** "full" has the member's profile and all entries by group, "minimal" only the few that fit. */
  readonly shownItems: 'full' | 'minimal';
  readonly shadow: ShadowPreset | ((isCollapsed: boolean) => ShadowPreset);
  /** Room for the slim bar, which lies over the content when it is extended. */
  readonly contentMarginLeft?: number;
  readonly extendOptions: {
    /** What happens to a collapsed or extended bar when the window comes to this form. */
    readonly typeChangeAction: 'none' | 'collapse' | 'extendUnlessPreviouslyCollapsed';
    readonly overlayContentIfExtended?: boolean;
    /** The member finds the bar as they left it. */
    readonly useStoredState?: boolean;
  };
}

const liftedIfExtended = (isCollapsed: boolean) => (isCollapsed ? 'Shadow2' : 'Shadow4');

export const navLayoutConfigs: Readonly<Record<NavLayoutName, NavLayoutConfig>> = {
  leftAbsolute: {
    navLocation: 'left',
    shownItems: 'full',
    shadow: liftedIfExtended,
    contentMarginLeft: collapsedNavWidth,
    extendOptions: { typeChangeAction: 'collapse', overlayContentIfExtended: true },
  },
  leftRelative: {
    navLocation: 'left',
    shownItems: 'full',
    shadow: liftedIfExtended,
    extendOptions: { typeChangeAction: 'extendUnlessPreviouslyCollapsed', useStoredState: true },
  },
  minimalBottom: {
    navLocation: 'bottom',
    shownItems: 'minimal',
    shadow: 'none',
    extendOptions: { typeChangeAction: 'none' },
  },
  minimalLeft: {
    navLocation: 'left',
    shownItems: 'minimal',
    shadow: 'Shadow2',
    extendOptions: { typeChangeAction: 'none' },
  },
};
