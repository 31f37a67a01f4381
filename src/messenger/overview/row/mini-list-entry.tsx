/*
 * Renders one conversation as a pressable picture, with the nick given as title and accessible
 * label because no text is shown. The partner may be undefined: the picture and labels then get
 * undefined, while the press and the badge keep working.
 */
import { UserImageType } from '#shell/user-image/user-image-type.ts';
import { CountBadge } from '#ui/controls/badges.tsx';
import { Box, Flex } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { UserImageView } from '#ui/media/user-image-view.tsx';
import type { Color } from '#ui/theme/color-variable.ts';
import type { Partner } from '../../cache/use-partner.ts';

interface MiniListEntryProps {
  user: Partner | undefined;
  /**
   * Taken as text rather than a number, so it can be a mark as well as a count. Undefined or an
   * empty text leaves the badge out.
   */
  badgeText: string | undefined;
  backgroundColor?: Color;
  hoverBackgroundColor?: Color;
  onPress: () => void;
}

/** A conversation in a very narrow list: only the picture and the badge. */
export function MiniListEntry({ user, badgeText, onPress, ...colors }: MiniListEntryProps) {
  return (
    <Flex
      {...getPressableProps({ pointerCallback: onPress })}
      title={user?.nick}
      ariaLabel={user?.nick}
      position="relative"
      px="small"
      py="tiny"
      bg={colors.backgroundColor}
      hoverBg={colors.hoverBackgroundColor}
    >
      <UserImageView
        url={user?.profilePicture?.urlCustomSizeSquare}
        overlayUrls={user?.profilePictureOverlays}
        type={UserImageType.OSPRA_SIDEBAR_SMALL}
      />
      {badgeText && (
        <Box position="absolute" top={0} right={0}>
          <CountBadge number={badgeText} colorPreset="ospra" />
        </Box>
      )}
    </Flex>
  );
}
