import { type ReactNode, useRef } from 'react';
import { channelMessageEvent } from '#core/analytics/channel-trackers.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import { UserImage } from '#shell/user-image/user-image.tsx';
import { UserImageType } from '#shell/user-image/user-image-type.ts';
import { createMessageRow } from '#ui/chat/message-row.tsx';
import { Box } from '#ui/layout/box.tsx';
import type { ChannelUser } from '../session/participants.ts';
import { useMessageRenderConfig } from './message-render-config.ts';
import type { MessageRow } from './message-row.ts';

interface SenderPictureProps {
  senderId: string;
  sender: ChannelUser | undefined;
}

/**
 * Shows the sender's current picture while they are in the channel, and the last one afterwards. The picture is only
 * loaded for senders who were never there, for example in private messages.
 */
const SenderPicture = namedObserver<SenderPictureProps>('SenderPicture', ({ senderId, sender }) => {
  const { presses, findMember } = useMessageRenderConfig();
  const lastKnown = useRef(sender);
  lastKnown.current = findMember(senderId) ?? lastKnown.current;
  const { current: user } = lastKnown;
  const openProfile = () => {
    channelMessageEvent.track('Message_UserImageClicked');
    presses.openProfile(senderId, 'Channel');
  };
  return (
    // Has no role for screen readers and keyboards, because the nick next to it is already a button.
    <Box cursor="pointer" onPress={openProfile}>
      <UserImage
        userId={user ? undefined : senderId}
        url={user?.profilePicture?.urlCustomSizeSquare}
        overlayUrls={user?.profilePictureOverlays}
        type={UserImageType.CHAT}
        shadow
      />
    </Box>
  );
});

const PictureRow = createMessageRow<SenderPictureProps>(({ senderId, sender }) => (
  <SenderPicture senderId={senderId} sender={sender} />
));

interface ChannelMessageRowProps {
  row: MessageRow;
  senderId: string;
  bubbleColor?: string;
  /** Uses light text, for bubbles in the channel's highlight colour. */
  hasLightText?: boolean;
  /** Leaves room for a reply button that extends beyond the bubble. */
  additionalMargin?: number;
  /** By default, only the first message of a set shows the picture. */
  showImage?: boolean;
  children: ReactNode;
}

/** A message in a bubble next to its sender's picture. */
export function ChannelMessageRow({
  row,
  bubbleColor,
  hasLightText,
  showImage = row.isFirstOfSet,
  ...props
}: ChannelMessageRowProps) {
  const { renderMode, colors, isStackedLayout } = useMessageRenderConfig();
  const hasBubble = renderMode !== 'modernWithoutBubbles';
  const isTextLight = hasBubble ? hasLightText : colors.isOnDark;
  return (
    <PictureRow
      align="left"
      isStackedLayout={isStackedLayout}
      senderId={props.senderId}
      sender={row.sender}
      showImage={showImage}
      hasArrow={showImage}
      bubbleColor={bubbleColor && (hasBubble ? bubbleColor : 'transparent')}
      noBubblePadding={!hasBubble}
      additionalMargin={props.additionalMargin}
    >
      {isTextLight ? <div className="content-is-dark">{props.children}</div> : props.children}
    </PictureRow>
  );
}
