import { badgeMark } from '#core/modules/nav-bar-item.ts';

/** From here on it doesn't matter how many there are. */
const badgeLimit = 99;

/** What a badge shows; nothing for no badge. A text that is no number, such as a mark, is shown as it is. */
export function formatBadgeCount(value: string | number | null | undefined): string | undefined {
  if (!value) return undefined;
  const count = Number(value);
  if (Number.isNaN(count)) return String(value);
  if (count <= 0) return undefined;
  return count > badgeLimit ? badgeMark : String(value);
}

/** One badge for several. A mark counts as more than fits. */
export function sumBadgeCounts(values: readonly (string | number | null | undefined)[]): string | undefined {
  let sum = 0;
  for (const value of values) {
    if (!value) continue;
    const count = Number(value);
    sum = Number.isNaN(count) ? badgeLimit + 1 : sum + count;
  }
  return formatBadgeCount(sum);
}

/** The service has sent records without a state before. They count as read: one of them mustn't cost the badge. */
interface Readable {
  readonly readState?: { readonly unreadMessageCount: number; readonly markedAsUnread: boolean } | null;
}

type UnreadState =
  | { readonly kind: 'NoUnreadMessages' }
  /** Nothing new, but the member has marked some as unread. */
  | { readonly kind: 'SomeUnreadConversations' }
  | { readonly kind: 'SomeUnreadMessages'; readonly unreadCount: number };

export function aggregateUnreadState(conversations: readonly Readable[]): UnreadState {
  const unreadCount = conversations.reduce((sum, { readState }) => sum + (readState?.unreadMessageCount ?? 0), 0);
  if (unreadCount > 0) return { kind: 'SomeUnreadMessages', unreadCount };
  const isSomeMarked = conversations.some(({ readState }) => readState?.markedAsUnread);
  return { kind: isSomeMarked ? 'SomeUnreadConversations' : 'NoUnreadMessages' };
}

export function unreadStateToBadge(state: UnreadState): string | undefined {
  switch (state.kind) {
    case 'NoUnreadMessages':
      return undefined;
    case 'SomeUnreadConversations':
      return badgeMark;
    case 'SomeUnreadMessages':
      return String(state.unreadCount);
  }
}
