import { expect, test } from 'vitest';
import { aggregateUnreadState, formatBadgeCount, sumBadgeCounts, unreadStateToBadge } from './badge-count.ts';

test.each([
  [0, undefined],
  ['', undefined],
  [null, undefined],
  [-3, undefined],
  [1, '1'],
  ['5', '5'],
  [99, '99'],
  [100, '·'],
  ['·', '·'],
  ['%', '%'],
])('a badge of %j shows %j', (value, text) => {
  expect(formatBadgeCount(value)).toBe(text);
});

test.each([
  [[], undefined],
  [[undefined, 0], undefined],
  [['3', '·'], '·'],
  [[40, '59'], '99'],
  [[40, 60], '·'],
])('the badges %j are combined to %j', (values, text) => {
  expect(sumBadgeCounts(values)).toBe(text);
});

const read = { readState: { unreadMessageCount: 0, markedAsUnread: false } };
const marked = { readState: { unreadMessageCount: 0, markedAsUnread: true } };
const unread = (unreadMessageCount: number) => ({ readState: { unreadMessageCount, markedAsUnread: false } });

test.each([
  [[read], undefined],
  [[read, marked], '·'],
  [[marked, unread(2), unread(3)], '5'],
  [[unread(2), marked], '2'],
])('the conversations %j have the badge %s', (conversations, badge) => {
  expect(unreadStateToBadge(aggregateUnreadState(conversations))).toBe(badge);
});
