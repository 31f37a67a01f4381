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
 * Follows the sender's picture for as long as they are in the channel, and keeps the last one after that. Only for
 * senders who were never there, as in private messages, the service is asked.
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
    // For the pointer alone: the nick beside it is the button.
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
  /** For bubbles in the channel's strong colour, whatever is below it. */
  hasLightText?: boolean;
  /** Keeps room for an answer button that sticks out. */
  additionalMargin?: number;
  /** Otherwise only the first message of a set has the sender's picture. */
  showImage?: boolean;
  children: ReactNode;
}

/** A message in its bubble, beside the picture of who has said it. */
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
