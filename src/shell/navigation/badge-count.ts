import { badgeMark } from '#core/modules/nav-bar-item.ts';

/** Higher numbers are shown as `badgeMark`. */
const badgeLimit = 99;

/** Returns the text of a badge, or undefined for no badge. Texts that aren't numbers are returned unchanged. */
export function formatBadgeCount(value: string | number | null | undefined): string | undefined {
  if (!value) return undefined;
  const count = Number(value);
  if (Number.isNaN(count)) return String(value);
  if (count <= 0) return undefined;
  return count > badgeLimit ? badgeMark : String(value);
}

/** Returns a single badge for several ones. A badge that isn't a number counts as more than the limit. */
export function sumBadgeCounts(values: readonly (string | number | null | undefined)[]): string | undefined {
  let sum = 0;
  for (const value of values) {
    if (!value) continue;
    const count = Number(value);
    sum = Number.isNaN(count) ? badgeLimit + 1 : sum + count;
  }
  return formatBadgeCount(sum);
}

/**
 * `readState` may be missing in old data from the service. Such conversations count as read, so that one of them can't
 * break the badge.
 */
interface Readable {
  readonly readState?: { readonly unreadMessageCount: number; readonly markedAsUnread: boolean } | null;
}

type UnreadState =
  | { readonly kind: 'NoUnreadMessages' }
  /** There are no new messages, but the member has marked conversations as unread. */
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
