import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $AdsService } from '#engagement/ads/service-ids.ts';
import { useContentBgAsTopBackground } from '#shell/native/native-background.ts';
import { CurrentUserMurvelDisplay, MurvelsPlusHeaderBackground } from '#shell/navigation/feature-components.tsx';
import { $OverlayService } from '#shell/service-ids.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { DashboardGreeting } from './dashboard-greeting.tsx';
import { DashboardProfileImage } from './dashboard-profile-image.tsx';
import type { DashboardLayout } from './dashboard-screen.tsx';

/** Shows the member's picture, nick and number of Murvels. */
export const DashboardHeader = createInjectedComponent(
  {
    name: 'DashboardHeader',
    inject: { ads: $AdsService, overlays: $OverlayService },
    props: declareProps<{ readonly layout: DashboardLayout }>(),
  },
  function DashboardHeader({ ads, overlays, layout }) {
    useContentBgAsTopBackground();
    const NativeAdzone = layout === 'mobile' && ads.areNativeAdsVisible ? ads.NativeAdzone : undefined;
    return (
      <FlexCol position="relative" flexShrink={0} overflow="hidden">
        <MurvelsPlusHeaderBackground />
        {NativeAdzone && <NativeAdzone bannerId="Mv3DiscoverBanner" adVisible={!overlays.isAnyOverlayVisible} />}
        <div className={`DashboardHeader ${layout}`}>
          <DashboardProfileImage layout={layout} />
          <DashboardGreeting />
          <Flex className="balance">
            <CurrentUserMurvelDisplay
              type="normal"
              numberFormat="full"
              firebaseContentType="Dashboard_Header"
              showLoyaltySystemLabels
            />
          </Flex>
        </div>
      </FlexCol>
    );
  },
);
