import type { Conversation } from './records.ts';

/** The member can mark a conversation unread that has no new message. */
export function isConversationUnread(readState: Conversation['readState']): boolean {
  return readState.markedAsUnread || readState.unreadMessageCount > 0;
}
