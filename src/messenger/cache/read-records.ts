import { onlyRecords } from '#core/foundation/lists.ts';
import type { MessageList } from './message-list.ts';
import type { Conversation, Message } from './records.ts';

/** Returns true if a message from the service has all fields needed to show it. */
export function isReadable(message: Partial<Message> | null | undefined): boolean {
  const { id, timestamp, sender, content } = message ?? {};
  return Boolean(id && sender?.id && content?.__typename) && !Number.isNaN(Number(timestamp));
}

/** Leaves out messages that can't be shown. */
export const readPage = ({ messages, hasMore }: MessageList): MessageList => ({
  messages: onlyRecords(messages).filter(isReadable),
  hasMore,
});

const nothingUnread = { markedAsUnread: false, unreadMessageCount: 0 } as Conversation['readState'];

/** Replaces the unreadable parts of a conversation with empty ones, so that it can still be listed. */
export function readConversation(conversation: Conversation): Conversation {
  const { otherParticipants, readState, latestConversationMessage: latest } = conversation;
  return {
    ...conversation,
    otherParticipants: [...onlyRecords(otherParticipants)],
    readState: readState instanceof Object ? readState : nothingUnread,
    latestConversationMessage: latest && isReadable(latest) ? latest : null,
  };
}
