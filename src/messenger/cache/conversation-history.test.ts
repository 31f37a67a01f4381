/*
 * Feeds a `ConversationHistory` with hand-made messages and pages and checks the resulting list.
 * Pages go through the function returned by `expectNewest`, as an answer of the service would, and
 * single messages through `receive`. The cases cover the handover from sending entries to listed
 * messages, the reuse of unchanged objects, and notices that replace their predecessor.
 */
import { autorun } from 'mobx';
import { expect, test } from 'vitest';
import { ConversationHistory } from './conversation-history.ts';
import type { Message } from './records.ts';

type Content = Message['content'];

const message = (id: string, content: Partial<Content> = {}) =>
  ({
    id,
    timestamp: id,
    sender: { id: 'anna', isOnline: true },
    content: { __typename: 'ConversationTextMessageContent', ...content },
  }) as Message;

const page = (...messages: Message[]) => ({ messages, hasMore: false });

/**
 * The page is taken at once, so nothing is waiting afterwards and `receive` appends directly to
 * the list.
 */
function openHistory(...messages: Message[]) {
  const history = new ConversationHistory();
  history.expectNewest()(page(...messages));
  return history;
}

test('a sent message replaces its entry in one step, also if its event is delayed or lost', () => {
  const history = openHistory(message('1'));
  const entries = ['a', 'b', 'c'];
  const seen: string[] = [];
  history.onMessagesListed.sub(listed => {
    for (const id of listed) entries.splice(entries.indexOf(id), 1);
  });
  // `entries` isn't observable, so only a change of the list runs this again. An entry removed
  // after the action instead of within it would show up here beside its message.
  autorun(() => seen.push([...history.list!.messages.map(each => history.keyOf(each)), ...entries].join(' ')));

  history.receive(message('2'), 'a');
  history.suspend();
  history.receive(message('4'), 'b');
  history.noteAccepted('c');
  // Message 4 has waited since the outage and is now joined behind the page, which removes b. The
  // page also removes c, because c was accepted before the request. Its message 3 keeps the plain
  // id as its key, since no event linked the two.
  history.expectNewest()(page(message('1'), message('2'), message('3')));
  expect(seen).toEqual(['1 a b c', '1 sending_a b c', '1 sending_a 3 sending_b']);
});

test('a new page keeps the objects of unchanged messages, also if a sender has come online', () => {
  const history = openHistory(message('1'), message('2'));
  const before = history.list!.messages;
  const sender = { ...message('1').sender, isOnline: false };
  history.expectNewest()(page({ ...message('1'), sender }, message('2', { starred: true } as Content)));
  expect(history.list!.messages[0]).toBe(before[0]);
  expect(history.list!.messages[1]).toMatchObject({ content: { starred: true } });
});

const notice = (formattedText: string, collapse: boolean) =>
  ({ __typename: 'ConversationPrivateSystemMessageContent', formattedText, collapse }) as Content;
const birthday = { __typename: 'ConversationBirthdayMessageContent' } as Content;
const newNick = { __typename: 'ConversationNicknameChangeMessageContent' } as Content;

// The columns are the title, the content of message 1, the content of message 2, and whether only
// message 2 remains. For notices with the same text, the `collapse` flag of the newer one decides.
test.each([
  ['a birthday', birthday, birthday, true],
  ['a new nick', newNick, newNick, true],
  ['a birthday after a new nick', newNick, birthday, false],
  ['a notice that can be collapsed', notice('Hi', false), notice('Hi', true), true],
  ['a notice with another text', notice('Hi', true), notice('Ho', true), false],
  ['a notice that can’t be collapsed', notice('Hi', true), notice('Hi', false), false],
  ['a normal message', {}, {}, false],
])('decides whether %s replaces the previous message', (_, before, next, isReplaced) => {
  const history = openHistory(message('1', before));
  history.receive(message('2', next));
  expect(history.list!.messages.map(({ id }) => id)).toEqual(isReplaced ? ['2'] : ['1', '2']);
});
