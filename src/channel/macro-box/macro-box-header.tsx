/*
 * Draws the top of the menu and turns presses on it into navigation. The handlers close the menu
 * before they hand over to the profile or conversation service. The header also copes with a
 * member of whom just the id is known: the nick is left out until it is loaded, and age and city
 * join the line of facts once they arrive. The caller decides with hasButtons and isLow how much
 * room the header takes.
 */
import { use } from 'react';
import { useService } from '#core/container/container-context.ts';
import { usePressWithService } from '#core/modules/use-service-loader.ts';
import { $I18n } from '#core/service-ids.ts';
import { $MessengerMiniChatService } from '#messenger/service-ids.ts';
import { $ProfileNavigationService } from '#profile/service-ids.ts';
import { UserImageType } from '#shell/user-image/user-image-type.ts';
import { genderIcon } from '#shell/user-nick/gender-icon.tsx';
import { NickWithIcons } from '#shell/user-nick/nick-with-icons.tsx';
import { useAriaLabel } from '#ui/controls/aria-label.ts';
import { Button } from '#ui/controls/buttons/button.tsx';
import { IconClose } from '#ui/icons/icons.ts';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { LineDivider } from '#ui/layout/line-divider.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { UserImageView } from '#ui/media/user-image-view.tsx';
import { HeadlineIdContext } from '#ui/overlays/use-dialog.ts';
import { Text } from '#ui/text/text.tsx';
import type { CloseMacroBox } from './macro-box-content.tsx';
import { macroBoxTexts } from './macro-box-texts.ts';
import { isNamed, type MacroBoxUser } from './macro-box-user.ts';
import { useMacroBoxTracking } from './use-macro-box-tracking.ts';

interface MacroBoxHeaderProps {
  user: MacroBoxUser;
  close: CloseMacroBox;
  /**
   * MacroBoxContent passes false while a private message is being written, which leaves more room
   * for the input.
   */
  hasButtons: boolean;
  /**
   * Reduces the padding, drops the gap between nick and facts and picks another image type.
   */
  isLow: boolean;
}

/** The member's picture and nick, with buttons that open their profile and a conversation. */
export function MacroBoxHeader({ user, close, hasButtons, isLow }: MacroBoxHeaderProps) {
  const i18n = useService($I18n);
  const miniChat = useService($MessengerMiniChatService);
  const withProfiles = usePressWithService($ProfileNavigationService);
  const track = useMacroBoxTracking();
  const closeLabel = useAriaLabel('close');

  // Shared by the picture, the nick and the profile button. It calls close without closesNickList,
  // because the result doesn't appear in the chat.
  const openProfile = () => {
    close();
    withProfiles(profiles => profiles.showProfileForUser(user));
  };
  // Reached through the icon beside the nick, and so not before the nick is known.
  const openAuthenticity = () => {
    close();
    withProfiles(profiles => profiles.showAuthenticityForUser(user));
  };
  // Takes the event and returns the handler, so calling it during rendering tracks nothing yet.
  // Picture and button pass different events, which tells these two ways to the profile apart. A
  // press on the nick uses openProfile directly.
  const openProfileAndTrack = (event: string) => () => {
    track(event);
    openProfile();
  };
  // Needs just the member's id, so it works before the remaining data has arrived.
  const write = () => {
    track('Conversation_Clicked');
    close();
    miniChat.openConversationByUserId(user.id);
  };
  // Missing values are dropped before joining, so no stray separator appears: 34 and Berlin give
  // "34 · Berlin", a city alone gives "Berlin", and no data gives an empty string. The row keeps
  // its minimum height even then.
  const facts = [user.age, user.city].filter(Boolean).join(' · ');
  return (
    <>
      <Flex px="base" py={isLow ? 'small' : 'base'} gap="minor" alignItems="center">
        <Box
          {...getPressableProps({ pointerCallback: openProfileAndTrack('ProfileImage_Clicked') })}
          ariaLabel={i18n.format(macroBoxTexts.openProfile)}
        >
          <UserImageView
            type={isLow ? UserImageType.CHAT : UserImageType.COMMUNICATION_REQUEST_BOX}
            url={user.profilePicture?.urlCustomSizeSquare}
            overlayUrls={user.profilePictureOverlays}
            showSkeletonWhileLoading
          />
        </Box>
        <FlexCol flex={1} minWidth={0} gap={isLow ? undefined : 'tiny'}>
          <Flex id={use(HeadlineIdContext)}>
            {isNamed(user) && (
              <NickWithIcons
                user={user}
                type="title"
                bold
                onNickPress={openProfile}
                onAuthenticityIconPress={openAuthenticity}
              />
            )}
          </Flex>
          <Flex alignItems="center" gap="tiny" minHeight={20}>
            {genderIcon(user.gender)}
            <Text state="secondary" numberOfLines={1}>
              {facts}
            </Text>
          </Flex>
        </FlexCol>
        <Box alignSelf="flex-start">
          <IconClose size="large" onPress={() => close()} ariaLabel={closeLabel} />
        </Box>
      </Flex>
      {hasButtons && (
        <div className="MacroBoxButtons">
          <Button onPress={write}>{i18n.format(macroBoxTexts.conversation)}</Button>
          <Button type="secondary" onPress={openProfileAndTrack('OpenProfile_Clicked')}>
            {i18n.format(macroBoxTexts.openProfile)}
          </Button>
        </div>
      )}
      <LineDivider />
    </>
  );
}
