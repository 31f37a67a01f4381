import { $UserService } from '#connection/service-ids.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { useLoadedService } from '#core/modules/use-service-loader.ts';
import { $AdsService } from '#engagement/service-ids.ts';
import { $ProfileNavigationService, $ProfilePictureUploadService } from '#profile/service-ids.ts';
import { useContentBgAsTopBackground } from '#shell/native/native-background.ts';
import {
  CurrentUserMurvelDisplay,
  MurvelsPlusHeaderBackground,
  MurvelsPlusStatusBadge,
} from '#shell/navigation/lent-components.tsx';
import { OwnPicture } from '#shell/navigation/own-picture.tsx';
import { $OverlayService } from '#shell/service-ids.ts';
import { UserImageType } from '#shell/user-image/user-image-type.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import { useTheme } from '#ui/theme/theme-scope.tsx';
import type { DashboardLayout } from './dashboard-screen.tsx';

const texts = defineTexts({
  greeting: { id: 'channel.dashboard.title', de: 'Hallo {nick}!', en: 'Hello {nick}!' },
});

const trackingContentType = 'Dashboard_Header';

/** Greets the member, and says how many Murvel they have. */
export const DashboardHeader = createInjectedComponent(
  {
    name: 'DashboardHeader',
    inject: { ads: $AdsService, overlays: $OverlayService, users: $UserService },
    props: declareProps<{ readonly layout: DashboardLayout }>(),
  },
  function DashboardHeader({ ads, overlays, users: { currentUser }, layout }) {
    const logEvent = useLogEvent();
    const profiles = useLoadedService($ProfileNavigationService);
    const pictures = useLoadedService($ProfilePictureUploadService);
    const isLight = useTheme().id === 'light';
    useContentBgAsTopBackground();

    const openProfile = () => profiles?.showCurrentUserProfile();
    const pressPicture = () => {
      logEvent(trackingContentType, 'ProfileImage_Clicked');
      if (currentUser?.profilePicture.exists) openProfile();
      else pictures?.selectAndUploadProfilePicture();
    };
    const pressNick = () => {
      logEvent(trackingContentType, 'Nickname_Clicked');
      openProfile();
    };
    const isDesktop = layout === 'desktop';
    const NativeAdzone = !isDesktop && ads.areNativeAdsVisible ? ads.NativeAdzone : undefined;
    return (
      <FlexCol position="relative" flexShrink={0} overflow="hidden">
        <MurvelsPlusHeaderBackground />
        {NativeAdzone && <NativeAdzone bannerId="Mv3DiscoverBanner" adVisible={!overlays.isAnyOverlayVisible} />}
        <div className={`DashboardHeader ${layout}`}>
          <OwnPicture
            userId={currentUser?.id}
            type={isDesktop ? UserImageType.NAV_BIG : UserImageType.CHAT}
            onPress={pressPicture}
          />
          <FlexCol
            bg={isLight && !currentUser?.hasMurvelsPlus ? 'transparentLight' : 'transparentDark'}
            minWidth={0}
            alignItems="flex-start"
            gap="tiny"
          >
            <Text type="subtitle" state="secondary" bold numberOfLines={1}>
              <FormattedMessage
                id={texts.greeting}
                values={{
                  nick: (
                    <Text key="nick" type="subtitle" bold hoverUnderline onPress={pressNick}>
                      {currentUser?.nick}
                    </Text>
                  ),
                }}
              />
            </Text>
            <MurvelsPlusStatusBadge />
          </FlexCol>
          <Flex className="balance">
            <CurrentUserMurvelDisplay
              type="normal"
              numberFormat="full"
              firebaseContentType={trackingContentType}
              showLoyaltySystemLabels
            />
          </Flex>
        </div>
      </FlexCol>
    );
  },
);
