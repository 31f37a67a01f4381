import type { ShadowPreset } from '#ui/theme/shadows.ts';
import { collapsedNavWidth } from './sizes.ts';

export type NavLayoutName = 'leftAbsolute' | 'leftRelative' | 'minimalBottom' | 'minimalLeft';

/** Position and behaviour of the navigation bar. */
export interface NavLayoutConfig {
  readonly navLocation: 'left' | 'bottom';
  /** "full" shows the member's profile and all entries in groups, "minimal" only the most important entries. */
  readonly shownItems: 'full' | 'minimal';
  readonly shadow: ShadowPreset | ((isCollapsed: boolean) => ShadowPreset);
  /** Room for the collapsed bar, in px. The extended bar covers the content. */
  readonly contentMarginLeft?: number;
  readonly extendOptions: {
    /** Determines whether the bar opens or closes when the window changes to this layout. */
    readonly typeChangeAction: 'none' | 'collapse' | 'extendUnlessPreviouslyCollapsed';
    readonly overlayContentIfExtended?: boolean;
    /** Restores the state in which the member left the bar. */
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
