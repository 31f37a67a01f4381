/*
 * Drives the sending service through a simulated messenger and checks three things that a member
 * would notice: the entries in the conversation, the snackbars and the requests that go out. Each
 * test starts from `openConversation`, programs the connection's answers, sends, and moves the
 * time on with `pass` or the fake timers. The set of unsent messages belongs to the module and not
 * to a messenger, so it outlives the messenger that filled it. One test relies on this to imitate
 * a second session, and the others need the set to be emptied between them.
 */
import { afterEach, expect, test, vi } from 'vitest';
import {
  conversationWithParticipants,
  forwardMessage,
  getConversation,
  messengerSendMessage,
} from '#connection/operations/messenger.ts';
import type { SendMessageErrorType, SendMessageFilterReason } from '#connection/schema.generated.ts';
import type { Message } from '../cache/records.ts';
import { $ConversationStore, $MessengerConversationService, $SendMessageService } from '../service-ids.ts';
import { anna, ben, startMessenger, textContent } from '../testing/start-messenger.ts';
import { unsentMessages } from './unsent-messages.ts';

// Without this, a message left over from one test would be restored by the service that the next
// test creates, and would appear among its entries.
afterEach(() => unsentMessages.clear());

/**
 * Opens conversation `c` with one partner and no messages. `entries` is the list of messages on
 * their way in `c`, so messages sent to other conversations don't appear in it.
 */
async function openConversation() {
  const messenger = startMessenger();
  const { connection, get, pass } = messenger;
  connection.answer(getConversation, ({ id }) => ({ id, otherParticipants: [ben], latestConversationMessage: null }));
  // The service looks up the partner in the store before it shows an entry. If the conversation
  // weren't loaded first, messages to `c` would be treated like those to an unknown conversation.
  await get($ConversationStore).loadNewest('c');
  await pass(0);
  const { sendingMessagesState: entries } = get($MessengerConversationService).getOrCreateClientConversationState('c');
  return { ...messenger, entries, sending: get($SendMessageService) };
}

test('a message that fails can be sent again, under the same id, until its event arrives', async () => {
  const { connection, entries, sending, receive, pass, snackbars } = await openConversation();
  connection.fail(messengerSendMessage);
  await sending.sendMessage('c', 'Hallo');
  // The factory creates entries with `isUnread: false`, so the `true` here comes from the failure.
  expect(entries.messages).toMatchObject([{ canRetry: true, isUnread: true }]);

  connection.answer(messengerSendMessage, { error: null });
  entries.messages[0]!.retry();
  // Checked before any time passes: `retry` withdraws the offer to retry in the same call that
  // starts the new request.
  expect(entries.messages).toMatchObject([{ canRetry: false }]);
  await pass(0);
  const [first, second] = connection.callsOf(messengerSendMessage);
  // Compares the complete variables, including the correlation id. A new id for the second attempt
  // would make this fail.
  expect(second).toEqual(first);
  await receive('c', anna, first!.messageCorrelationId);
  expect([entries.messages, snackbars]).toEqual([[], []]);
});

test('after an unexpected logout, an unsent message is restored in its place and can be sent under the same id', async () => {
  const before = await openConversation();
  before.connection.fail(messengerSendMessage);
  await before.sending.sendMessage('c', 'Hallo');
  // Ends the first session while the message is still in the module's set. Nothing clears the set
  // here, which is what makes this logout an unexpected one.
  before.container.setLoggedInState(false);

  // A second messenger with its own connection and service. Its constructor finds the message of
  // the first one in the shared set.
  const { connection, entries, pass } = await openConversation();
  await pass(0);
  expect(entries.messages).toMatchObject([{ failedAfterId: null }]);
  connection.answer(messengerSendMessage, { error: null });
  entries.messages[0]!.retry();
  // No wait is needed before this line. With no earlier text in the conversation, `retry` reaches
  // the client without an `await` in between.
  expect(connection.callsOf(messengerSendMessage)).toEqual(before.connection.callsOf(messengerSendMessage));
  await pass(0);
  expect(unsentMessages.size).toBe(0);
});

test('texts are sent in order; an unanswered one delays the next by up to 5 s', async () => {
  const { connection, sending, pass } = await openConversation();
  const answers: (() => void)[] = [];
  // Leaves each request open until the test calls its entry in `answers`. They are stored in the
  // order of the requests, so `answers[0]` belongs to "eins" and `answers[1]` to "woanders".
  connection.answer(messengerSendMessage, () => new Promise(resolve => answers.push(() => resolve({ error: null }))));
  const sent = () => connection.callsOf(messengerSendMessage).map(({ text }) => text);
  for (const text of ['eins', 'zwei', 'drei', 'vier']) sending.sendMessage('c', text);
  sending.sendMessage('d', 'woanders');
  await pass(4000);
  // After 4 s "eins" still holds its turn, so "zwei" waits. "woanders" went out at once because
  // turns are counted per conversation.
  expect(sent()).toEqual(['eins', 'woanders']);
  answers[0]!();
  await pass(0);
  expect(sent().slice(2)).toEqual(['zwei']);
  await pass(5000);
  // "zwei" started at 4 s and got a full 5 s of its own. It is still unanswered at 9 s, but its
  // turn is over and "drei" goes out. "vier" now waits for "drei".
  expect(sent().slice(2)).toEqual(['zwei', 'drei']);
});

test('if the event of an accepted message is lost, the newest page is loaded after a while', async () => {
  const { connection, entries, sending, pass } = await openConversation();
  connection.answer(messengerSendMessage, { error: null });
  await sending.sendMessage('c', 'Hallo');
  await connection.reconnect();
  // Acceptance alone doesn't remove the entry. It stays until the message's event or a newly
  // loaded page replaces it.
  expect(entries.messages).toHaveLength(1);
  await pass(5000);
  expect(entries.messages).toEqual([]);
});

// The third column is the expected snackbar. `undefined` stands for a failure that can be retried:
// no snackbar, the entry stays and `onRefused` isn't called. The two rows with `WRONG_AGE` show
// that the reason alone doesn't decide this, since only the one with `CONTACT_FILTER` is final.
test.each<[SendMessageErrorType, SendMessageFilterReason | null, string | undefined]>([
  ['POSTBOX_IS_FULL', null, 'sendMessagePostboxIsFull'],
  ['INVALID_USER', null, 'genericError'],
  ['CONTACT_FILTER', 'WRONG_AGE', 'sendMessageContactFilter'],
  ['FAILED', 'NO_PROFILE_PICTURE', 'sendMessageFilteredByNoProfilePic'],
  ['FAILED', 'WRONG_AGE', undefined],
])('%s (%s) shows %s, and a text refused for good returns to the field', async (type, filterReason, told) => {
  const { connection, entries, sending, snackbars } = await openConversation();
  connection.answer(messengerSendMessage, { error: { type, filterReason } });
  const onRefused = vi.fn();
  await sending.sendMessage('c', 'Hallo', { onRefused });
  expect(snackbars.map(snackbar => snackbar.type)).toEqual(told ? [told] : []);
  expect(entries.messages).toHaveLength(told ? 0 : 1);
  expect(onRefused).toHaveBeenCalledTimes(told ? 1 : 0);
});

// In a known conversation the same failure would leave an entry with a retry and no snackbar. Here
// there is nothing to retry from, so the text must go back through `onRefused`.
test('an unknown conversation shows no entry, so a failure shows a snackbar', async () => {
  const { connection, sending, snackbars } = await openConversation();
  connection.fail(messengerSendMessage);
  const onRefused = vi.fn();
  await sending.sendMessage('unknown', 'Hallo', { onRefused });
  expect([snackbars.length, onRefused.mock.calls.length]).toEqual([1, 1]);
});

test('a forwarded message removes its delivered entries, and shows how many members received it', async () => {
  const { connection, entries, sending, snackbars } = await openConversation();
  // The results are in the order of the recipients: member 2 is refused and member 3 receives the
  // message.
  const results = [{ messageError: { type: 'CONTACT_FILTER' as const } }, { messageError: null }];
  connection.answer(forwardMessage, { error: null, results });
  // Member 3 leads to the open conversation `c`, so the delivered entry is the one that `entries`
  // would show. Member 2 leads to `d`, which the store doesn't know.
  connection.answer(conversationWithParticipants, ({ ids }) => ({ id: ids[0] === '2' ? 'd' : 'c' }));
  const message = { id: 'm', timestamp: '1', sender: ben, content: textContent } as unknown as Message;
  await sending.forwardMessage(message, ['2', '3']);
  // `forwardMessage` resolves as soon as the request has been started, so its answer has to be let
  // through here.
  await vi.advanceTimersByTimeAsync(0);
  expect(entries.messages).toEqual([]);
  expect(snackbars.map(({ type }) => type)).toEqual(['forwardManyMessageSuccess_1_2']);
});
