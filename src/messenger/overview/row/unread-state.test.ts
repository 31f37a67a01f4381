/*
 * Runs one table of cases through getUnreadState, checking which badge wins when unread messages,
 * a mark, a friend request and a failed text compete. A row names only the inputs that differ from
 * the defaults, which stand for a read conversation.
 */
import { expect, test } from 'vitest';
import { getUnreadState } from './unread-state.ts';

/**
 * Rows with failedAfter 'latest' match this id, so no message has come since the failure;
 * 'earlier' doesn't match and stands for a newer answer.
 */
const latest = { id: 'latest' };

test.each<[string, { count?: number; marked?: boolean; requests?: number; failedAfter?: string }, object]>([
  ['no new message', {}, { isUnread: false }],
  ['unread messages', { count: 3 }, { isUnread: true, badge: { text: '3', colorPreset: 'accent' } }],
  ['more than 99 unread messages', { count: 150 }, { isUnread: true, badge: { text: '·', colorPreset: 'accent' } }],
  ['a mark set by the member', { marked: true }, { isUnread: true, badge: { text: '·', colorPreset: 'accent' } }],
  ['a friend request', { count: 1, requests: 1 }, { isUnread: true, badge: { text: '2', colorPreset: 'accent' } }],
  [
    'a text that failed',
    { count: 2, failedAfter: 'latest' },
    { isUnread: true, badge: { text: '!', colorPreset: 'warning' } },
  ],
  [
    'an answer since a text failed',
    { count: 1, failedAfter: 'earlier' },
    { isUnread: true, badge: { text: '1', colorPreset: 'accent' } },
  ],
  ['an answer that was read since a text failed', { failedAfter: 'earlier' }, { isUnread: true }],
])('the unread state after %s', (_name, { count = 0, marked = false, requests = 0, failedAfter }, expected) => {
  const readState = { unreadMessageCount: count, markedAsUnread: marked };
  const failed = failedAfter ? [{ failedAfterId: failedAfter }] : [];
  const state = getUnreadState({ readState, latestConversationMessage: latest }, requests, {
    isUnread: failed.length > 0,
    sendingMessages: failed,
  });
  // toEqual ignores properties that are undefined, so { isUnread: false } also matches a state
  // with badge: undefined.
  expect(state).toEqual(expected);
});
