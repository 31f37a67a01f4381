import { useState } from 'react';
import { UserImage } from '#shell/user-image/user-image.tsx';
import { UserImageType } from '#shell/user-image/user-image-type.ts';
import { createMessageRow } from '#ui/chat/message-row.tsx';
import { Box } from '#ui/layout/box.tsx';
import { useTheme } from '#ui/theme/theme-scope.tsx';
import { hasUnacceptedPicture, isPhotoComment, isPicture, isSnap } from '../../cache/message-kinds.ts';
import { ConversationMessageContent } from '../../content/conversation-message-content.tsx';
import { profileImageEvent } from '../../conversation-events.ts';
import { useConversationContext } from '../conversation-context.ts';
import { isSending, type MessageItem } from '../history/history-items.ts';
import { MessageMenuButton, PictureMenuButton } from '../message-menu/message-menu-button.tsx';
import './chat-bubble-row.css';
import { PhotoCommentHeader } from './photo-comment-header.tsx';
import { quotableRow } from './use-quote-swipe.ts';

interface PictureProps {
  senderId: string;
  onImageClick?: () => void;
}

/** A message with its sender's profile picture. */
const MessengerBubbleRow = createMessageRow<PictureProps>(({ senderId, onImageClick }) => (
  // Not a button, because the keyboard opens the profile from the title.
  <Box cursor={onImageClick && 'pointer'} onPress={onImageClick}>
    <UserImage userId={senderId} type={UserImageType.CHAT} shadow />
  </Box>
));

/** Messages younger than this (in ms) fade in. Older ones were there when the conversation was opened. */
const JUST_SENT_MS = 500;

/** Returns true for notices about removed comments, which are plain text without a bubble. */
const isBubblelessMessage = ({ message, isOwn }: MessageItem) =>
  message.content.__typename === 'ConversationDeletedPhotoCommentMessageContent' ||
  (message.content.__typename === 'ConversationHiddenPhotoCommentMessageContent' && !isOwn);

/**
 * A message in its bubble. Also used while the message is being sent, so that the row remains when the service confirms
 * it.
 */
export function ChatBubbleRow({ item }: { item: MessageItem }) {
  const { message, isOwn, isFirstOfGroup } = item;
  const { conversationId, activeUser, partner, isStackedLayout, openProfile, setLightboxSource } =
    useConversationContext();
  const { outgoingMessage, incomingMessage } = useTheme().colors.Messenger;
  const sending = isSending(message);
  const [wasJustSent] = useState(() => sending && Date.now() - Number(message.timestamp) < JUST_SENT_MS);

  const isComment = isPhotoComment(message);
  const isCovered = hasUnacceptedPicture(message.content);
  const hasMenu = !sending && !isComment && !isSnap(message) && !isCovered;
  // The permission is only queried for pictures, because most messages contain none.
  const MenuButton = isOwn || !isPicture(message) ? MessageMenuButton : PictureMenuButton;
  const bubbleColor = isOwn && !isComment ? outgoingMessage : incomingMessage;

  const content = (
    <ConversationMessageContent
      message={message}
      sender={message.sender}
      conversationId={conversationId}
      sentByActiveUser={isOwn}
      receiverId={isOwn ? partner.id : activeUser.id}
      setLightboxSrc={setLightboxSource}
    />
  );
  return (
    <div
      className={wasJustSent ? 'Mur-ChatBubbleRow justSent' : 'Mur-ChatBubbleRow'}
      {...(!sending && !isCovered && quotableRow(message.id))}
    >
      {message.sender.nick && !isComment && <span className="Mur-OnlySpoken">{message.sender.nick}: </span>}
      <MessengerBubbleRow
        senderId={message.sender.id}
        align={isOwn ? 'right' : 'left'}
        isStackedLayout={isStackedLayout}
        bubbleColor={isBubblelessMessage(item) ? undefined : bubbleColor}
        showImage={!isOwn && isFirstOfGroup}
        hasArrow={isFirstOfGroup && !isComment}
        header={isComment && <PhotoCommentHeader isOwn={isOwn} partnerNick={partner.nick} />}
        noBubblePadding={isComment}
        showLoadingIndicator={sending && !message.canRetry}
        onImageClick={() => {
          profileImageEvent.track('ProfileImage_Clicked');
          openProfile(message.sender.id);
        }}
        shadow
      >
        {hasMenu ? (
          <MenuButton message={message} conversationId={conversationId} bubbleColor={bubbleColor}>
            {content}
          </MenuButton>
        ) : (
          content
        )}
      </MessengerBubbleRow>
    </div>
  );
}
