import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import { UserImageType } from '../user-image/user-image-type.ts';
import { CurrentUserMurvelDisplay, MurvelsPlusStatusBadge } from './feature-components.tsx';
import { NavBarProfileModel } from './nav-bar-profile-model.ts';
import { OwnPicture } from './own-picture.tsx';

interface NavBarProfileProps {
  collapsed: boolean;
  onProfilePicClick: () => void;
  onNicknameClick: () => void;
}

/** The member's picture, nick and balance at the top of the left bar. */
export const NavBarProfile = createInjectedComponent(
  { name: 'NavBarProfile', model: NavBarProfileModel, props: declareProps<NavBarProfileProps>() },
  function NavBarProfile({ model, collapsed, onProfilePicClick, onNicknameClick }) {
    const { user } = model;
    const display = {
      showLoyaltySystemLabels: true,
      firebaseContentType: AnalyticsCategory.SidebarNavigation,
    } as const;
    if (collapsed) {
      return (
        <FlexCol position="relative" minHeight={100} overflow="hidden" alignItems="center" gap="base" pt="tiny">
          <OwnPicture userId={user?.id} type={UserImageType.NAV_SMALL} onPress={onProfilePicClick} />
          <CurrentUserMurvelDisplay {...display} type="vertical" numberFormat="full" />
        </FlexCol>
      );
    }
    return (
      <FlexCol position="relative" minHeight={100} overflow="hidden" justifyContent="center" px="base">
        <Flex gap="minor">
          <OwnPicture userId={user?.id} type={UserImageType.NAV_BIG} onPress={onProfilePicClick} />
          <FlexCol flex={1} minWidth={0} justifyContent="space-between" alignItems="flex-start" gap="tiny">
            <Text state="white" bold numberOfLines={1} onPress={onNicknameClick}>
              {user?.nick}
            </Text>
            <Flex alignItems="center" gap="small">
              {model.isStatusShown && <MurvelsPlusStatusBadge />}
              <CurrentUserMurvelDisplay
                {...display}
                type="normal"
                numberFormat="none"
                showLoyaltySystemIcon={false}
                happyHourBannerLocation="bottom"
              />
            </Flex>
          </FlexCol>
        </Flex>
      </FlexCol>
    );
  },
);
