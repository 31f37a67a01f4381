import { badgeMark } from '#core/modules/nav-bar-item.ts';
import { formatBadgeCount } from '#shell/navigation/badge-count.ts';
import type { Conversation } from '../../cache/records.ts';
import type { SendingMessage } from '../../state/sending-message.ts';

type ReadState = Pick<Conversation['readState'], 'unreadMessageCount' | 'markedAsUnread'>;

/** The number of unread messages, or a dot for a conversation that the member has only marked. */
export function readStateBadgeText({ unreadMessageCount, markedAsUnread }: ReadState): string | undefined {
  return formatBadgeCount(unreadMessageCount) ?? (markedAsUnread ? badgeMark : undefined);
}

interface ListedConversation {
  readonly readState: ReadState;
  readonly latestConversationMessage: { readonly id: string } | null;
}

interface UnreadState {
  readonly isUnread: boolean;
  readonly badge?: { readonly text: string; readonly colorPreset: 'warning' | 'accent' };
}

interface LocalState {
  /** Whether a message failed here while another conversation was open. */
  readonly isUnread: boolean;
  readonly sendingMessages: readonly Pick<SendingMessage, 'failedAfterId'>[];
}

/** Returns how a row marks unread messages, and messages that couldn't be sent. */
export function getUnreadState(
  { readState, latestConversationMessage: latest }: ListedConversation,
  /** The partner's friend request counts like a message. */
  unreadRequestCount: number,
  { isUnread: hasFailed, sendingMessages }: LocalState,
): UnreadState {
  // A message that has come since then is more important.
  if (hasFailed && sendingMessages.at(-1)?.failedAfterId === latest?.id) {
    return { isUnread: true, badge: { text: '!', colorPreset: 'warning' } };
  }
  const unreadMessageCount = readState.unreadMessageCount + unreadRequestCount;
  const text = readStateBadgeText({ ...readState, unreadMessageCount });
  return { isUnread: hasFailed || text !== undefined, badge: text ? { text, colorPreset: 'accent' } : undefined };
}
