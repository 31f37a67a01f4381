import { computed } from 'mobx';
import type { ScreenService } from '#core/screen/screen-service.ts';
import { $ScreenService } from '#core/service-ids.ts';
import type { NavLayoutName } from './nav-layout-configs.ts';

/** Says which form of the navigation bar the window gets. */
export class NavBarService {
  static readonly inject = [$ScreenService] as const;

  constructor(private readonly screen: ScreenService) {}

  @computed get config(): NavLayoutName {
    const { isStackedLayout, isMediumSize, isLandscape } = this.screen;
    if (!isStackedLayout) return isMediumSize ? 'leftAbsolute' : 'leftRelative';
    return isLandscape ? 'minimalLeft' : 'minimalBottom';
  }

  get isBottom(): boolean {
    return this.config === 'minimalBottom';
  }
}
