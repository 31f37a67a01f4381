import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { $AdsService } from '#engagement/ads/service-ids.ts';
import { $OverlayService } from '#shell/service-ids.ts';
import { profileViewId } from '../service-ids.ts';

/** The phone apps' ad. The app draws it above the page, so it is hidden while something covers the profile. */
export const ProfileBanner = createInjectedComponent(
  { name: 'ProfileBanner', inject: { ads: $AdsService, overlays: $OverlayService } },
  function ProfileBanner({ ads: { areNativeAdsVisible, NativeAdzone }, overlays }) {
    if (!areNativeAdsVisible || !NativeAdzone) return null;
    const isCovered = overlays.isSystemAppOverlayVisible || overlays.overlays.at(-1)?.tag !== profileViewId.id;
    return <NativeAdzone bannerId="Mv3ProfileBanner" location="bottom" adVisible={!isCovered} />;
  },
);
