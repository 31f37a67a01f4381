import { runInAction } from 'mobx';
import { expect, test } from 'vitest';
import { messengerOverview, messengerSubscription } from '#connection/operations/messenger.ts';
import { $FriendRequestsService } from '#profile/contacts/service-ids.ts';
import { $ClientSettingsService } from '#settings/service-ids.ts';
import { $MessengerListService, $MessengerOverviewService } from '../service-ids.ts';
import { startMessenger, textContent } from '../testing/start-messenger.ts';

/** "3!" is an unread conversation whose latest message has the time 3. */
function conversation(name: string) {
  const timestamp = name.replace('!', '');
  const partner = { id: `u${timestamp}`, nick: '' };
  return {
    id: timestamp,
    visibility: 'VISIBLE' as const,
    otherParticipants: [partner],
    readState: { markedAsUnread: false, unreadMessageCount: name.includes('!') ? 1 : 0 },
    latestConversationMessage: { id: `m${timestamp}`, timestamp, sender: partner, content: textContent },
  };
}

async function startLists(names: string[], settings = {}) {
  const messenger = startMessenger();
  const { connection, get, provide, pass } = messenger;
  provide($ClientSettingsService, { conversationListFilterType: 'ALL_MESSAGES', ...settings });
  const all = names.map(conversation);
  connection.answer(messengerOverview, ({ filterByState }) => ({
    conversations: filterByState === 'UNREAD' ? all.filter(({ readState }) => readState.unreadMessageCount) : all,
    hasMore: false,
  }));
  const lists = get($MessengerListService);
  await pass(0);
  const ids = () => lists.overviewConversations.map(({ conversationId }) => conversationId).join(' ');
  return { ...messenger, lists, ids };
}

test('in the list of unread conversations, the open one stays until another one is opened', async () => {
  const { connection, shown, ids } = await startLists(['1', '3!', '5!'], {
    conversationListFilterType: 'UNREAD_MESSAGES',
  });
  expect(ids()).toBe('5 3');
  runInAction(() => shown.set('3'));
  await connection.push(messengerSubscription, {
    __typename: 'MessengerConversationReadStateChanged',
    conversation: { id: '3', readState: { markedAsUnread: false, unreadMessageCount: 0 } },
  });
  expect(ids()).toBe('5 3');
  runInAction(() => shown.set('5'));
  expect(ids()).toBe('5');
});

test('a friend request makes the conversation with its sender unread', async () => {
  const { provide, connection, get, pass } = startMessenger();
  const request = (id: string) => ({ user: { id }, readState: { unreadMessageCount: 1, markedAsUnread: false } });
  provide($FriendRequestsService, { friendRequestsForConversation: [request('u1'), request('stranger')] as never });
  connection.answer(messengerOverview, { conversations: [conversation('1')], hasMore: false });
  const lists = get($MessengerListService);
  await pass(0);
  expect(lists.unreadBadge).toBe('1');
});

test.each([
  ['3', 'in place 1'],
  ['1', 'in place 3'],
])('after archiving %s, the next conversation is %s', async (archived, expected) => {
  const { connection, get, shown, opened, pass } = await startLists(['1', '3', '5']);
  get($MessengerOverviewService);
  runInAction(() => shown.set(archived));
  await connection.push(messengerSubscription, {
    __typename: 'MessengerConversationVisibilityChanged',
    conversation: { id: archived, visibility: 'ARCHIVED' },
  });
  await pass(1);
  expect(opened).toEqual([expected]);
});
