import { lazy, props } from '#core/container/dependencies.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { currentPress } from '#core/environment/press.ts';
import { LateService } from '#core/modules/late-service.ts';
import { $AdsService } from '#engagement/ads/service-ids.ts';
import { $ProfileNavigationService } from '#profile/service-ids.ts';
import type { OverlayService } from '../overlays/overlay-service.ts';
import { $OverlayService } from '../service-ids.ts';
import { menuEvent } from './navigation-events.ts';

type Ads = ServiceOf<typeof $AdsService>;
type ProfileNavigation = ServiceOf<typeof $ProfileNavigationService>;

/** Opens the member's profile from their picture and nick. */
export class NavigationViewTitlebarModel {
  static readonly inject = [props, $OverlayService, lazy($AdsService), lazy($ProfileNavigationService)] as const;

  private readonly ads: LateService<Ads>;

  constructor(
    private readonly member: { readonly uid: string },
    private readonly overlays: OverlayService,
    loadAds: () => Promise<Ads>,
    private readonly loadProfileNavigation: () => Promise<ProfileNavigation>,
  ) {
    this.ads = new LateService(loadAds);
  }

  get NativeAdzone(): Ads['NativeAdzone'] {
    const ads = this.ads.service;
    return ads?.areNativeAdsVisible ? ads.NativeAdzone : undefined;
  }

  /** Whether an overlay covers the menu. A phone's native advertisement would otherwise be drawn above the overlay. */
  get isCovered(): boolean {
    return this.overlays.isAnyOverlayVisible;
  }

  readonly handlePicturePress = () => this.openProfile('MoreView_ProfileImageClicked');
  readonly handleNickPress = () => this.openProfile('MoreView_NicknameClicked');

  private async openProfile(label: string): Promise<void> {
    menuEvent.track(label);
    const press = currentPress();
    const profileNavigation = await this.loadProfileNavigation();
    press.answer(() => profileNavigation.showProfile(this.member.uid, 'Nav'));
  }
}
