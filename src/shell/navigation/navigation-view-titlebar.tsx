import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { Text } from '#ui/text/text.tsx';
import { UserImageType } from '../user-image/user-image-type.ts';
import {
  CurrentUserMurvelDisplay,
  MurvelsPlusHeaderBackground,
  MurvelsPlusStatusBadge,
} from './feature-components.tsx';
import { NavigationViewTitlebarModel } from './navigation-view-titlebar-model.ts';
import { OwnPicture } from './own-picture.tsx';

/** The member's picture and nick above the menu. */
export const NavigationViewTitlebar = createInjectedComponent(
  {
    name: 'NavigationViewTitlebar',
    model: NavigationViewTitlebarModel,
    props: declareProps<{ nick: string; uid: string }>(),
  },
  function NavigationViewTitlebar({ model, nick, uid }) {
    const { NativeAdzone } = model;
    return (
      <FlexCol position="relative" overflow="hidden" flexShrink={0}>
        <MurvelsPlusHeaderBackground />
        {NativeAdzone && <NativeAdzone bannerId="Mv3MoreBanner" adVisible={!model.isCovered} />}
        <Flex position="relative" height={72} alignItems="center" px="base">
          <OwnPicture userId={uid} type={UserImageType.CHAT} onPress={model.handlePicturePress} />
          <Spacer size="minor" />
          <FlexCol minWidth={0} alignItems="flex-start" gap="tiny">
            <Text type="subtitle" bold numberOfLines={1} onPress={model.handleNickPress}>
              {nick}
            </Text>
            <MurvelsPlusStatusBadge />
          </FlexCol>
          <Spacer size="auto" />
          <Spacer size="large" />
          <CurrentUserMurvelDisplay
            type="normal"
            numberFormat="full"
            firebaseContentType={AnalyticsCategory.BottomNavigation}
            firebaseItemId="MoreView_MurvelCountClicked"
            happyHourBannerLocation="top"
            showLoyaltySystemLabels
          />
        </Flex>
      </FlexCol>
    );
  },
);
