import { actionBound, computed, observable } from 'mobx';
import { channelViewId } from '#channel/service-ids.ts';
import type { ScreenService } from '#core/screen/screen-service.ts';
import { $ScreenService } from '#core/service-ids.ts';
import { $ViewService } from '../service-ids.ts';
import type { ViewService } from '../views/view-service.ts';

/** Hides the bar of a narrow window while an app uses the whole screen. */
export class NavHidingService {
  static readonly inject = [$ScreenService, $ViewService] as const;

  @observable private accessor appIsFull = false;
  @observable private accessor isSystemAppOverlayOpened = false;

  constructor(
    private readonly screen: ScreenService,
    private readonly views: ViewService,
  ) {}

  /** The bar is only hidden while the channel with the full-screen app is visible. */
  @computed get isHidden(): boolean {
    if (this.nativeSystemAppOverlayOpened) return true;
    return this.appIsFull && !this.views.layout.isViewInBackground(channelViewId, 'Main');
  }

  @computed get nativeSystemAppOverlayOpened(): boolean {
    return this.isSystemAppOverlayOpened && this.screen.isStackedLayout;
  }

  readonly hide = (): void => this.setHidden(true);
  readonly show = (): void => this.setHidden(false);

  @actionBound setHidden(hidden: boolean): void {
    this.appIsFull = hidden;
  }

  @actionBound setSystemAppOverlayOpened(isOpened: boolean): void {
    this.isSystemAppOverlayOpened = isOpened;
  }
}
