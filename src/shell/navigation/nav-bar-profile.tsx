import { $EvergreenDataService } from '#apps/service-ids.ts';
import { $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { lazy } from '#core/container/dependencies.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import type { ServiceOf } from '#core/container/service-id.ts';
import { $PromotionService } from '#engagement/service-ids.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import { UserImageType } from '../user-image/user-image-type.ts';
import { LateService } from './late-service.ts';
import { CurrentUserMurvelDisplay, MurvelsPlusStatusBadge } from './lent-components.tsx';
import { OwnPicture } from './own-picture.tsx';

/** Knows what the member's place in the bar has room for. */
class NavBarProfileModel {
  static readonly inject = [$UserService, $PromotionService, lazy($EvergreenDataService)] as const;

  private readonly evergreen;

  constructor(
    private readonly users: UserService,
    private readonly promotions: ServiceOf<typeof $PromotionService>,
    loadEvergreen: () => Promise<ServiceOf<typeof $EvergreenDataService>>,
  ) {
    this.evergreen = new LateService(loadEvergreen);
  }

  get user() {
    return this.users.currentUser;
  }

  /** News about the balance need the room. */
  get isStatusShown(): boolean {
    const loyalty = this.evergreen.service?.data?.loyalty.state;
    return !this.promotions.activeHappyHour && loyalty !== 'POINT_LOSS' && loyalty !== 'LEVEL_LOSS';
  }
}

interface NavBarProfileProps {
  collapsed: boolean;
  onProfilePicClick: () => void;
  onNicknameClick: () => void;
}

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
        <FlexCol position="relative" minHeight={100} overflow="hidden" alignItems="center" gap="small" pt="tiny">
          <OwnPicture userId={user?.id} type={UserImageType.NAV_SMALL} onPress={onProfilePicClick} />
          <CurrentUserMurvelDisplay {...display} type="vertical" numberFormat="full" />
        </FlexCol>
      );
    }
    return (
      <FlexCol position="relative" minHeight={100} overflow="hidden" justifyContent="center" px="base">
        <Flex gap="minor">
          <OwnPicture userId={user?.id} type={UserImageType.NAV_BIG} onPress={onProfilePicClick} />
          <FlexCol flex={1} minWidth={0} justifyContent="space-between" alignItems="flex-start">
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
