/*
 * Reduces the window flags of the screen service to one of four layout names, which the navigation
 * model uses to look up its layout config.
 */
import { computed } from 'mobx';
import type { ScreenService } from '#core/screen/screen-service.ts';
import { $ScreenService } from '#core/service-ids.ts';
import type { NavLayoutName } from './nav-layout-configs.ts';

/** Determines the form of the navigation bar for the current window size. */
export class NavBarService {
  static readonly inject = [$ScreenService] as const;

  constructor(private readonly screen: ScreenService) {}

  get navLeft(): boolean {
    return !this.screen.isStackedLayout;
  }

  get navLeftOverlay(): boolean {
    return this.screen.isMediumSize;
  }

  /**
   * The stacked layout rules out both left forms, so medium size only counts without it: unstacked
   * and medium gives 'leftAbsolute', stacked and landscape 'minimalLeft'.
   */
  @computed get config(): NavLayoutName {
    if (this.navLeft) return this.navLeftOverlay ? 'leftAbsolute' : 'leftRelative';
    return this.screen.isLandscape ? 'minimalLeft' : 'minimalBottom';
  }

  get isBottom(): boolean {
    return this.config === 'minimalBottom';
  }
}
