import { useTheme } from '#ui/theme/theme-scope.tsx';
import { ConversationMessageContent } from '../../content/conversation-message-content.tsx';
import { useConversationContext } from '../conversation-context.ts';
import { isSending, type MessageItem } from '../history/history-items.ts';
import { MessengerBubbleRow } from './messenger-bubble-row.tsx';

/** A message in its bubble: also one on its way, whose row stays when the service confirms it. */
export function ChatBubbleRow({ item }: { item: MessageItem }) {
  const { message, isOwn, isFirstOfGroup } = item;
  const { isStackedLayout, openProfile } = useConversationContext();
  const { outgoingMessage, incomingMessage } = useTheme().colors.Messenger;
  return (
    <MessengerBubbleRow
      senderId={message.sender.id}
      align={isOwn ? 'right' : 'left'}
      isStackedLayout={isStackedLayout}
      bubbleColor={isOwn ? outgoingMessage : incomingMessage}
      showImage={!isOwn && isFirstOfGroup}
      hasArrow={isFirstOfGroup}
      showLoadingIndicator={isSending(message) && !message.canRetry}
      onImageClick={() => openProfile(message.sender.id)}
      shadow
    >
      <ConversationMessageContent message={message} />
    </MessengerBubbleRow>
  );
}
