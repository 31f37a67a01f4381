/*
 * Checks how arriving messages, the window's focus, outages and refusals change the unread count,
 * the reports to the service and the notifications. Most tests start with receiveMessage, which
 * loads a conversation, lets one message arrive and returns the outcome with the running
 * messenger. They then script further answers or failures of the connection and count the calls
 * that mark conversations as read. An answer has to be set before the step that requests it.
 */
import { runInAction } from 'mobx';
import { expect, test, vi } from 'vitest';
import {
  getConversation,
  getConversationWithoutMessages,
  messengerMarkConversationsAsRead,
  messengerOverview,
  messengerSubscription,
} from '#connection/operations/messenger.ts';
import { $props } from '#core/container/container.ts';
import { $NotificationBarService } from '#shell/service-ids.ts';
import { ConversationLoaderModel } from '../conversation/conversation-loader-model.ts';
import {
  $ConversationStore,
  $MessengerConversationService,
  $MessengerService,
  $NewMessageService,
  $ReadSystemService,
} from '../service-ids.ts';
import { anna, ben, startMessenger, textContent } from '../testing/start-messenger.ts';

/**
 * The circumstances in which the message arrives. By default, ben writes to a conversation that
 * isn't open and has nothing unread, while the window has focus.
 */
interface Scene {
  isOpen?: boolean;
  hasFocus?: boolean;
  markedAsUnread?: boolean;
  sender?: typeof ben;
}

async function receiveMessage({ isOpen = false, hasFocus = true, markedAsUnread = false, sender = ben }: Scene) {
  const messenger = startMessenger();
  const { connection, get, phone, provide, receive, shown, pass } = messenger;
  // Returns an object with close, because MessageNotifications reads that method from the result.
  const showNotification = vi.fn(() => ({ close() {} }));
  provide($NotificationBarService, { showNotification });
  // Already there before the new message, so the divider for unread messages can be placed after
  // m0.
  const earlier = { id: 'm0', timestamp: '0', sender: ben, content: textContent };
  connection.answer(getConversation, {
    id: 'c',
    otherParticipants: [ben],
    latestConversationMessage: earlier,
    conversationMessages: { messages: [earlier], hasMore: false },
    readState: { markedAsUnread, unreadMessageCount: 0 },
  });
  // Called only to create the service. Its constructor subscribes to new messages, so without this
  // line nothing would react to the one received below.
  get($NewMessageService);
  await get($ConversationStore).loadNewest('c');
  phone.emit('app.onActiveChange', hasFocus);
  runInAction(() => shown.set(isOpen ? 'c' : undefined));
  await receive('c', sender);
  // Lets work that is already due finish, so that the report to the service is included in the
  // counts below.
  await pass(0);
  const { messageIdBeforeUnreadDivider } = get($MessengerConversationService).getOrCreateClientConversationState('c');
  return {
    ...messenger,
    messageIdBeforeUnreadDivider,
    unread: get($ConversationStore).conversationOf('c')!.readState.unreadMessageCount,
    timesRead: connection.callsOf(messengerMarkConversationsAsRead).length,
    timesNotified: showNotification.mock.calls.length,
  };
}

/**
 * The result when the member has seen the message: nothing unread, no divider, no card and exactly
 * one report.
 */
const isSeen = { unread: 0, timesRead: 1, timesNotified: 0, messageIdBeforeUnreadDivider: undefined };

// An own message alone causes no report, as there is nothing to mark. If the conversation was
// marked as unread, writing in it counts as reading it and causes one.
test.each<[string, Scene, object]>([
  ['elsewhere', {}, { unread: 1, timesRead: 0, timesNotified: 1 }],
  ['in the open conversation', { isOpen: true }, isSeen],
  [
    'in the open conversation while another window is active',
    { isOpen: true, hasFocus: false },
    { unread: 1, timesRead: 0, messageIdBeforeUnreadDivider: 'm0' },
  ],
  ['in an open conversation marked as unread', { isOpen: true, markedAsUnread: true }, { unread: 1, timesRead: 0 }],
  ['by the member', { sender: anna }, { unread: 0, timesRead: 0, timesNotified: 0 }],
  ['by the member, where something was unread', { sender: anna, markedAsUnread: true }, isSeen],
])('a message that comes %s', async (_, scene, expected) => {
  // Compares only the fields that a row names. The row with another active window, for example,
  // says nothing about timesNotified.
  expect(await receiveMessage(scene)).toMatchObject(expected);
});

test('an own message that is announced late leaves newer ones unread', async () => {
  const { connection, get } = await receiveMessage({});
  // The timestamp '0' is that of m0, so this message is older than the one from ben. Having
  // written it doesn't prove that ben's has been read, and the count stays at 1.
  await connection.push(messengerSubscription, {
    __typename: 'MessengerMessageReceived',
    messageCorrelationId: 'a',
    conversationMessage: { id: 'late', timestamp: '0', sender: anna, content: textContent },
    conversation: { id: 'c', visibility: 'VISIBLE' },
  });
  expect(connection.callsOf(messengerMarkConversationsAsRead)).toEqual([]);
  expect(get($ConversationStore).conversationOf('c')!.readState.unreadMessageCount).toBe(1);
});

test('a notification closes when its conversation is read elsewhere; the next message shows a new one', async () => {
  const { connection, provide, get, receive, pass } = startMessenger();
  const close = vi.fn();
  const showNotification = vi.fn(() => ({ close }));
  provide($NotificationBarService, { showNotification });
  const readState = { markedAsUnread: false, unreadMessageCount: 0 };
  connection.answer(getConversation, { id: 'c', otherParticipants: [ben], readState });
  get($NewMessageService);
  await get($ConversationStore).loadNewest('c');
  await receive('c');
  // Makes sure that the card is still open at this point, so the one call expected below can only
  // come from the changed read state.
  expect(close).not.toHaveBeenCalled();
  await connection.push(messengerSubscription, {
    __typename: 'MessengerConversationReadStateChanged',
    conversation: { id: 'c', readState },
  });
  expect(close).toHaveBeenCalledTimes(1);
  await receive('c');
  await pass(100);
  // The second call shows that closing also removed the entry. Otherwise the message would have
  // been added to the old card.
  expect(showNotification).toHaveBeenCalledTimes(2);
});

test('returning to the window marks the open conversation as read', async () => {
  const { phone, pass, connection } = await receiveMessage({ isOpen: true, hasFocus: false });
  // Nothing has been reported so far, because the window was inactive when the message arrived.
  // The single call below is therefore due to the return.
  phone.emit('app.onActiveChange', true);
  await pass(0);
  expect(connection.callsOf(messengerMarkConversationsAsRead)).toEqual([{ ids: ['c'] }]);
});

test('messages that arrive in quick succession in the open conversation are reported as read together', async () => {
  const { connection, get, pass, receive } = await receiveMessage({ isOpen: true });
  // The first message has already caused one report. These 20 are read here immediately, but wait
  // for the interval of 1000 ms, so the number of calls is still 1 after 100 ms and becomes 2
  // later.
  for (let count = 0; count < 20; count++) await receive('c');
  await pass(100);
  expect(get($ConversationStore).conversationOf('c')!.readState.unreadMessageCount).toBe(0);
  expect(connection.callsOf(messengerMarkConversationsAsRead)).toHaveLength(1);
  await pass(2000);
  expect(connection.callsOf(messengerMarkConversationsAsRead)).toHaveLength(2);
});

test('the open conversation is read after an outage, also if the first request for the missed messages fails', async () => {
  const { connection, get, make, provide, pass } = await receiveMessage({ isOpen: true });
  provide($props, { conversationId: 'c' });
  make(ConversationLoaderModel);
  // Makes the request after the reconnection fail. The answer with m2 is set only afterwards, so
  // just a repeated request within the 5000 ms can bring the missed message.
  connection.fail(getConversation);
  await connection.reconnect();
  const missed = { id: 'm2', timestamp: '2', sender: ben, content: textContent };
  connection.answer(getConversation, {
    id: 'c',
    otherParticipants: [ben],
    latestConversationMessage: missed,
    conversationMessages: { messages: [missed], hasMore: false },
    readState: { markedAsUnread: false, unreadMessageCount: 1 },
  });
  await pass(5000);
  const { latestConversationMessage, readState } = get($ConversationStore).conversationOf('c')!;
  expect([latestConversationMessage?.id, readState.unreadMessageCount]).toEqual(['m2', 0]);
});

test('a conversation is unread again if the service refuses to mark it as read', async () => {
  const { get, connection, snackbars, pass } = await receiveMessage({});
  // An answer with an error is a refusal, which is passed on to the member. A failed connection,
  // as in the next test, is retried instead.
  connection.answer(messengerMarkConversationsAsRead, { error: 'INTERNAL' });
  const marking = get($ReadSystemService).markConversationsAsRead(['c']);
  // Checked before awaiting, because the conversation is marked as read here without waiting for
  // the service.
  expect(get($ConversationStore).conversationOf('c')!.readState.unreadMessageCount).toBe(0);
  await marking;
  await pass(0);
  expect(snackbars).toHaveLength(1);
});

// The number includes the failed first report. With m1 still the latest message, it is repeated,
// which makes 2. With m2, the conversation contains something unread and is left out, so it stays
// at 1.
test.each([
  ['m1', 2],
  ['m2, which nobody has seen', 1],
])('conversations read during an outage are reported after it; latest message: %s', async (latest, timesTold) => {
  const { get, connection, snackbars, pass } = await receiveMessage({});
  // The row's title also supplies the id: the part before the comma, or all of it if there is
  // none.
  const [id = ''] = latest.split(',');
  const latestConversationMessage = { id, timestamp: '1', sender: ben, content: textContent };
  connection.fail(messengerMarkConversationsAsRead);
  await get($ReadSystemService).markConversationsAsRead(['c']);
  await pass(0);
  connection.answer(messengerMarkConversationsAsRead, { error: null });
  connection.answer(getConversationWithoutMessages, { id: 'c', otherParticipants: [ben], latestConversationMessage });
  await connection.reconnect();
  expect(connection.callsOf(messengerMarkConversationsAsRead)).toHaveLength(timesTold);
  // An outage is no refusal, so the member isn't told about it.
  expect(snackbars).toEqual([]);
});

test('a message read while the previous one is still being reported is reported after an outage, too', async () => {
  const { get, connection, receive, pass } = await receiveMessage({});
  // Holds back the answers, so the first report is still pending when the next message is read.
  const answers: (() => void)[] = [];
  connection.answer(
    messengerMarkConversationsAsRead,
    () => new Promise(resolve => answers.push(() => resolve({ error: null }))),
  );
  get($ReadSystemService).markConversationsAsRead(['c']);
  await pass(0);
  const latestConversationMessage = await receive('c');
  await pass(100);
  connection.fail(messengerMarkConversationsAsRead);
  const marking = get($ReadSystemService).markConversationsAsRead(['c']);
  // The first report is confirmed only now, after the second message has been marked. ReadMarks
  // compares the message ids and keeps the newer mark, which would otherwise be lost together with
  // the failed second report.
  answers[0]!();
  await marking;
  connection.answer(getConversationWithoutMessages, { id: 'c', otherParticipants: [ben], latestConversationMessage });
  await connection.reconnect();
  // The delayed report, the one that failed and its repetition after the reconnection.
  expect(connection.callsOf(messengerMarkConversationsAsRead)).toHaveLength(3);
});

test('all unread conversations are marked as read, except those with new messages since the press', async () => {
  const { connection, get, pass, receive } = startMessenger();
  // Collects the reported ids in order. The conversations below also use it to answer with a count
  // of 0 once they have been reported.
  const told: string[] = [];
  connection.answer(messengerMarkConversationsAsRead, ({ ids }) => {
    told.push(...[ids].flat());
    return { error: null };
  });
  const conversation = (time: number) => ({
    id: `c${time}`,
    visibility: 'VISIBLE' as const,
    otherParticipants: [ben],
    latestConversationMessage: { id: `m${time}`, timestamp: String(time), sender: ben, content: textContent },
    readState: { markedAsUnread: false, unreadMessageCount: told.includes(`c${time}`) ? 0 : 1 },
  });
  // Answers in pages of two, newest first. Without before, it returns 9 and 8; with '8', it
  // returns 7 and 6; with '6', only 5 is left and hasMore is false.
  connection.answer(messengerOverview, ({ before }) => {
    const times = [9, 8, 7, 6, 5].filter(time => time < Number(before ?? Infinity));
    return { conversations: times.slice(0, 2).map(conversation), hasMore: times.length > 2 };
  });
  get($MessengerService);
  // Loads just the first page, so the remaining conversations have to be fetched while marking.
  await get($ConversationStore).loadMore('UNREAD');
  const marking = get($ReadSystemService).markAllConversationsAsRead();
  // Arrives after marking has started but before it is awaited. That is why c7 is missing from the
  // expected ids, although its page is loaded.
  await receive('c7');
  await pass(0);
  await marking;
  expect(told).toEqual(['c9', 'c8', 'c6', 'c5']);
});
