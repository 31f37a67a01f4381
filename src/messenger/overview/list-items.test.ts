/*
 * Checks the order of the rows around the conversations, the reuse of conversation items between
 * calls, and the spacer above the visitors. Rows are identified by their keys: conversation ids or
 * fixed names.
 */
import { expect, test } from 'vitest';
import type { Conversation } from '../cache/records.ts';
import { toConversationListEntry } from '../lists/conversation-entries.ts';
import { buildListItems } from './list-items.ts';

/**
 * Shared by all tests, because items are reused only for the very same entry objects.
 */
const entries = ['1', '2', '3', '4'].map(id => toConversationListEntry({ id } as Conversation));
const nothing = { notificationBox: false, visitors: false, ads: false, fetchStatus: 'doneFetching' } as const;

test.each([
  ['only conversations', 2, {}, '1 2'],
  [
    'all kinds of items',
    4,
    { notificationBox: true, visitors: true, ads: true, fetchStatus: 'fetchingMore' as const },
    'push messages, visitors, 1 2 3, ad, 4, spinner',
  ],
  ['an advertisement in a short list', 2, { ads: true }, '1 2, ad'],
])('builds a list with %s', (_name, count, extras, expected) => {
  const items = buildListItems(entries.slice(0, count), 94, { ...nothing, ...extras });
  // Splits at ", " and at a space after a digit: '1 2, ad' becomes '1', '2', 'ad', while 'push
  // messages' stays whole.
  expect(items.map(({ key }) => key)).toEqual(expected.split(/, |(?<=\d) /));
  // A row is rendered again if its item is a different object.
  const again = buildListItems(entries.slice(0, count), 94, nothing);
  // `toContain` compares by identity, so an equal but rebuilt item would fail.
  for (const item of again) expect(items).toContain(item);
});

test('the visitors have a spacer below the title bar, but not below another box', () => {
  const findVisitors = (notificationBox: boolean) =>
    buildListItems(entries, 94, { ...nothing, visitors: true, notificationBox }).find(({ key }) => key === 'visitors');
  expect(findVisitors(false)).toMatchObject({ showTopSpacer: true });
  expect(findVisitors(true)).toMatchObject({ showTopSpacer: false });
});
