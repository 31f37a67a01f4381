import { badgeMark } from '#core/modules/nav-bar-item.ts';
import { formatBadgeCount } from '#shell/navigation/badge-count.ts';
import type { Conversation } from '../../cache/records.ts';
import type { SendingMessage } from '../../state/sending-message.ts';

type ReadState = Pick<Conversation['readState'], 'unreadMessageCount' | 'markedAsUnread'>;

/** Returns the number of unread messages, or a dot if the member has marked the conversation as unread. */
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
  /** True if a message failed to be sent while another conversation was open. */
  readonly isUnread: boolean;
  readonly sendingMessages: readonly Pick<SendingMessage, 'failedAfterId'>[];
}

/** Returns the badge of a row for unread messages and for messages that couldn't be sent. */
export function getUnreadState(
  { readState, latestConversationMessage: latest }: ListedConversation,
  /** A new friend request from the partner counts as one message. */
  unreadRequestCount: number,
  { isUnread: hasFailed, sendingMessages }: LocalState,
): UnreadState {
  // A newer message is more important than the failure.
  if (hasFailed && sendingMessages.at(-1)?.failedAfterId === (latest?.id ?? null)) {
    return { isUnread: true, badge: { text: '!', colorPreset: 'warning' } };
  }
  const unreadMessageCount = readState.unreadMessageCount + unreadRequestCount;
  const text = readStateBadgeText({ ...readState, unreadMessageCount });
  return { isUnread: hasFailed || text !== undefined, badge: text ? { text, colorPreset: 'accent' } : undefined };
}
