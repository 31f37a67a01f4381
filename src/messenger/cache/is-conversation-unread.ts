import type { Conversation } from './records.ts';

/** Members can also mark a conversation as unread that has no new messages. */
export function isConversationUnread(readState: Conversation['readState']): boolean {
  return readState.markedAsUnread || readState.unreadMessageCount > 0;
}
