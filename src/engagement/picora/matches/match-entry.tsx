import { $UserDataComponents } from '#connection/service-ids.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { usePressWithService } from '#core/modules/use-service-loader.ts';
import { $I18n } from '#core/service-ids.ts';
import { $ProfileNavigationService } from '#profile/service-ids.ts';
import { $OverlayService } from '#shell/service-ids.ts';
import { UserImageType } from '#shell/user-image/user-image-type.ts';
import { genderIcon } from '#shell/user-nick/gender-icon.tsx';
import { NickWithIcons } from '#shell/user-nick/nick-with-icons.tsx';
import { StatusDotSize, TextBadge } from '#ui/controls/badges.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { LineDivider } from '#ui/layout/line-divider.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { UserImageView } from '#ui/media/user-image-view.tsx';
import { ChevronMenuButton } from '#ui/overlays/chevron-menu-button.tsx';
import { Text } from '#ui/text/text.tsx';
import type { PicoraMatch } from '../matches-service.ts';
import { matchesViewClickedEvent } from '../trackers.ts';
import { matchesTexts } from './matches-texts.ts';
import { removeMatchMenu } from './remove-match-menu.tsx';

interface MatchEntryProps {
  user: PicoraMatch['user'];
  isNew: boolean;
  /** Index in the list, starting at 0. */
  position: number;
}

export const MatchEntry = createInjectedComponent(
  {
    name: 'MatchEntry',
    inject: { i18n: $I18n, overlays: $OverlayService, components: $UserDataComponents },
    props: declareProps<MatchEntryProps>(),
  },
  function MatchEntry({ i18n, overlays, components: { UserOnlineStatusBadge }, user, isNew, position }) {
    const { id, nick, age, city, gender, authenticityClassification } = user;
    const withProfiles = usePressWithService($ProfileNavigationService);
    const openProfile = () => {
      matchesViewClickedEvent.track(`Clicked_Match${position}`);
      withProfiles(profiles => profiles.showProfileForUser(user));
    };
    const isMenuActive = Boolean(overlays.findOverlay(removeMatchMenu.getFilter(shownId => shownId === id)));
    return (
      <ChevronMenuButton
        chevronBackgroundColor="transparent"
        position="bottom"
        isMenuActive={isMenuActive}
        showContextMenu={(chevronX, chevronY, chevronWidth, chevronHeight) =>
          overlays.showOverlayIfNotVisible(removeMatchMenu, {
            userId: id,
            chevronX,
            chevronY,
            chevronWidth,
            chevronHeight,
          })
        }
      >
        <Flex
          height={88}
          pl={20}
          gap="base"
          alignItems="center"
          hoverBg="listHoverAtom"
          {...getPressableProps({ pointerCallback: openProfile })}
        >
          <UserImageView
            type={UserImageType.PICORA}
            url={user.profilePicture?.urlCustomSizeSquare}
            overlayUrls={user.profilePictureOverlays}
            onlineBadge={<UserOnlineStatusBadge userId={id} size={StatusDotSize.NORMAL} />}
          />
          <FlexCol flex={1} minWidth={0} height="full" justifyContent="flex-end">
            <NickWithIcons user={{ nick, authenticityClassification }} type="subtitle" hideNegativeAuthenticityStates />
            <Flex alignItems="center" gap="tiny" pr="xxlarge">
              {genderIcon(gender)}
              <Text state="tertiary" numberOfLines={1}>
                {age && city ? `${age} · ${city}` : age}
              </Text>
              {isNew && <TextBadge text={i18n.format(matchesTexts.isNew)} colorPreset="accent" />}
            </Flex>
            <Flex height={22} flexShrink={0} alignItems="flex-end">
              <LineDivider />
            </Flex>
          </FlexCol>
        </Flex>
      </ChevronMenuButton>
    );
  },
);
