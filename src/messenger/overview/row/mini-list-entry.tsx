import { UserImage } from '#shell/user-image/user-image.tsx';
import { UserImageType } from '#shell/user-image/user-image-type.ts';
import { CountBadge } from '#ui/controls/badges.tsx';
import { Box, Flex } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import type { Color } from '#ui/theme/color-variable.ts';

interface MiniListEntryProps {
  user: { readonly id: string; readonly nick: string } | undefined;
  badgeText: string | undefined;
  backgroundColor?: Color;
  hoverBackgroundColor?: Color;
  onPress: () => void;
}

/** All of a conversation that fits into a very narrow list. */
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
      <UserImage userId={user?.id} type={UserImageType.OSPRA_SIDEBAR_SMALL} />
      {badgeText && (
        <Box position="absolute" top={0} right={0}>
          <CountBadge number={badgeText} colorPreset="ospra" />
        </Box>
      )}
    </Flex>
  );
}
