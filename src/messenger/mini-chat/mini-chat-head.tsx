/*
 * Renders one partner as a selectable tab with picture, unread badge and nick, and hands each
 * press to the caller's `onClick`. It keeps no state of its own, so selection and count have to
 * arrive through the props. While `user` is undefined the tab still renders and stays pressable,
 * only without an id for the picture and without a nick.
 */
import type { Ref } from 'react';
import { UserImage } from '#shell/user-image/user-image.tsx';
import { UserImageType } from '#shell/user-image/user-image-type.ts';
import { CountBadge } from '#ui/controls/badges.tsx';
import { Box } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Text } from '#ui/text/text.tsx';

interface MiniChatHeadProps {
  user: { readonly id: string; readonly nick: string } | undefined;
  unreadMessageCount: number;
  active: boolean;
  onClick: () => void;
  innerRef?: Ref<HTMLDivElement>;
}

/** A partner's picture with a badge for unread messages. */
export function MiniChatHead({ user, unreadMessageCount, active, onClick, innerRef }: MiniChatHeadProps) {
  // Drives both the `hasUnread` class and the badge, so the two agree; a count of 0 leaves out
  // both.
  const hasUnread = unreadMessageCount > 0;
  return (
    <Box
      innerRef={innerRef}
      {...getPressableProps({ pointerCallback: onClick, ariaRole: 'tab' })}
      ariaSelected={active}
      className={`head${active ? ' active' : ''}${hasUnread ? ' hasUnread' : ''}`}
    >
      <div className="picture">
        <UserImage userId={user?.id} type={UserImageType.MINI_CHAT_HEAD} />
      </div>
      {hasUnread && (
        <div className="unread">
          <CountBadge number={unreadMessageCount} />
        </div>
      )}
      <Text type="tiny" state={active ? 'primary' : 'tertiary'} numberOfLines={1}>
        {user?.nick}
      </Text>
    </Box>
  );
}
