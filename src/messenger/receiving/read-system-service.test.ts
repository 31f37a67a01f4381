import { runInAction } from 'mobx';
import { expect, test, vi } from 'vitest';
import { getConversation, messengerMarkConversationsAsRead } from '#connection/operations/messenger.ts';
import { $NotificationBarService } from '#shell/service-ids.ts';
import {
  $ConversationStore,
  $MessengerConversationService,
  $NewMessageService,
  $ReadSystemService,
} from '../service-ids.ts';
import { anna, ben, startMessenger, textContent } from '../testing/start-messenger.ts';

interface Scene {
  isOpen?: boolean;
  hasFocus?: boolean;
  markedAsUnread?: boolean;
  sender?: typeof ben;
}

async function receiveMessage({ isOpen = false, hasFocus = true, markedAsUnread = false, sender = ben }: Scene) {
  const messenger = startMessenger();
  const { connection, get, phone, provide, receive, shown, pass } = messenger;
  const showNotification = vi.fn(() => ({ close() {} }));
  provide($NotificationBarService, { showNotification });
  const earlier = { id: 'm0', timestamp: '0', sender: ben, content: textContent };
  connection.answer(getConversation, {
    id: 'c',
    otherParticipants: [ben],
    latestConversationMessage: earlier,
    conversationMessages: { messages: [earlier], hasMore: false },
    readState: { markedAsUnread, unreadMessageCount: 0 },
  });
  get($NewMessageService);
  await get($ConversationStore).loadNewest('c');
  phone.emit('app.onActiveChange', hasFocus);
  runInAction(() => shown.set(isOpen ? 'c' : undefined));
  await receive('c', sender);
  await pass(0);
  const { messageIdBeforeUnreadDivider } = get($MessengerConversationService).getOrCreateClientConversationState('c');
  return {
    ...messenger,
    messageIdBeforeUnreadDivider,
    unread: get($ConversationStore).headOf('c')!.readState.unreadMessageCount,
    timesRead: connection.callsOf(messengerMarkConversationsAsRead).length,
    timesNotified: showNotification.mock.calls.length,
  };
}

const isSeen = { unread: 0, timesRead: 1, timesNotified: 0, messageIdBeforeUnreadDivider: undefined };

test.each<[string, Scene, object]>([
  ['elsewhere', {}, { unread: 1, timesRead: 0, timesNotified: 1 }],
  ['in the open conversation', { isOpen: true }, isSeen],
  [
    'there while the member looks at another window',
    { isOpen: true, hasFocus: false },
    { unread: 1, timesRead: 0, messageIdBeforeUnreadDivider: 'm0' },
  ],
  ['in one that was marked unread', { isOpen: true, markedAsUnread: true }, { unread: 1, timesRead: 0 }],
  ['by the member', { sender: anna }, { unread: 0, timesRead: 0, timesNotified: 0 }],
  ['by the member, where something was unread', { sender: anna, markedAsUnread: true }, isSeen],
])('a message that comes %s', async (_, scene, expected) => {
  expect(await receiveMessage(scene)).toMatchObject(expected);
});

test('whoever comes back to the window has read what stands there', async () => {
  const { phone, pass, connection } = await receiveMessage({ isOpen: true, hasFocus: false });
  phone.emit('app.onActiveChange', true);
  await pass(0);
  expect(connection.callsOf(messengerMarkConversationsAsRead)).toEqual([{ ids: ['c'] }]);
});

test('what could not be marked as read is unread again', async () => {
  const { get, connection, snackbars, pass } = await receiveMessage({});
  connection.fail(messengerMarkConversationsAsRead);
  const marking = get($ReadSystemService).markConversationsAsRead(['c']);
  expect(get($ConversationStore).headOf('c')!.readState.unreadMessageCount).toBe(0);
  await marking;
  await pass(0);
  expect(snackbars).toHaveLength(1);
});
