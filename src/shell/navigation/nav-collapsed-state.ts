/*
 * Combines the layout config with the stored choice into one observable flag. The config in use
 * decides whether the store is read and written, and each layout change may adjust the flag.
 */
import { action, actionBound, observable } from 'mobx';
import { failUnexpectedCase } from '#core/foundation/assertion-error.ts';
import type { NavBarStateStore } from './nav-bar-state-store.ts';
import type { NavLayoutConfig } from './nav-layout-configs.ts';

type CollapsedStore = Pick<NavBarStateStore, 'state' | 'setState'>;

/** Keeps whether the left bar only shows icons. In wide windows the member's choice is restored. */
export class NavCollapsedState {
  @observable accessor isCollapsed: boolean;

  constructor(
    private readonly store: CollapsedStore,
    private config: NavLayoutConfig,
  ) {
    this.isCollapsed = !config.extendOptions.useStoredState || store.state === 'collapsed';
  }

  @action('Collapse or extend the navigation') setState(isCollapsed: boolean): void {
    this.isCollapsed = isCollapsed;
    // A layout without stored state leaves the store alone, so collapsing an overlaying bar
    // doesn't overwrite the choice for wide windows.
    if (this.config.extendOptions.useStoredState) this.store.setState(isCollapsed ? 'collapsed' : 'extended');
  }

  @actionBound navConfigChanged(config: NavLayoutConfig): void {
    if (config === this.config) return;
    this.config = config;
    const { typeChangeAction } = config.extendOptions;
    switch (typeChangeAction) {
      case 'none':
        return;
      case 'collapse':
        this.isCollapsed = true;
        return;
      case 'extendUnlessPreviouslyCollapsed':
        // This step can extend the bar but never collapse it: true with 'extended' or nothing
        // stored becomes false, while false stays false whatever is stored.
        this.isCollapsed &&= this.store.state === 'collapsed';
        return;
      default:
        failUnexpectedCase(typeChangeAction);
    }
  }
}
