import { isPhotoComment, isWritten } from '../../cache/message-kinds.ts';
import { isSending, type MessageItem } from '../history/history-items.ts';
import { SystemMessageCard } from '../late-asides.ts';
import { ChatBubbleRow } from './chat-bubble-row.tsx';

/** Renders messages written by members in a bubble, and notices from the service as a card. */
export function MessageRow({ item }: { item: MessageItem }) {
  const { message, isOwn } = item;
  if (isSending(message) || isWritten(message) || isPhotoComment(message)) return <ChatBubbleRow item={item} />;
  return <SystemMessageCard message={message} isOwn={isOwn} />;
}
