/*
 * Tests the row builder by writing its rows as short texts and comparing them. A table covers
 * grouping, dividers and the places of sending messages, one test checks that rows keep their
 * objects, and the last one applies random changes. The tests share one builder, so a build
 * usually starts with the state that the previous one left behind.
 */
import { expect, test } from 'vitest';
import { Random } from '#local-service/community/random.ts';
import type { Message } from '../../cache/records.ts';
import type { SendingMessage } from '../../state/sending-message.ts';
import type { HistoryItem } from './history-items.ts';
import { MessageItems } from './message-items.ts';

/** "a3" is Anna's message at hour 3. Each day has 10 hours. */
const message = (name: string) =>
  ({ id: name, timestamp: name.slice(1), sender: { id: name[0] }, content: {} }) as Message;

/**
 * Without a second argument the message is pending, with null it failed in an empty conversation,
 * and with an id it failed after that message. The retry method is present in all three cases,
 * because it is what marks a message as being sent.
 */
const sending = (name: string, failedAfterId?: string | null) =>
  ({ ...message(name), canRetry: failedAfterId !== undefined, failedAfterId, retry() {} }) as unknown as SendingMessage;

interface Scene {
  messages: Message[];
  sendingMessages?: SendingMessage[];
  lastReadId?: string;
}

const items = new MessageItems();
/**
 * Hour 9 gives "day 0" and hour 10 gives "day 1". All builds share this one function, because the
 * builder starts from scratch when it gets another.
 */
const dayLabelOf = (time: number) => `day ${Math.floor(time / 10)}`;
const build = ({ messages, sendingMessages = [], lastReadId }: Scene, builder = items) =>
  builder.build({
    messages,
    sendingMessages,
    sendingImages: [],
    lastReadId,
    activeUserId: 'a',
    keyOf: ({ id }) => id,
    dayLabelOf,
  });

/** The first message of a group is marked with ">". */
function write(item: HistoryItem): string {
  if (item.type === 'message') return item.isFirstOfGroup ? `>${item.uniqueKey}` : item.uniqueKey;
  return item.type === 'timeDivider' ? item.time : item.type;
}

// Each expected text lists the rows from top to bottom. For example, b10 below is both the first
// unread message and the first of its day, so two dividers precede it.
test.each<[string, Scene, string]>([
  ['in groups by sender', { messages: ['a1', 'a2', 'b3', 'a4'].map(message) }, 'day 0 >a1 a2 >b3 >a4'],
  ['in groups by day', { messages: ['b8', 'b9', 'b10'].map(message) }, 'day 0 >b8 b9 day 1 >b10'],
  [
    'with a divider above the first unread one and its day',
    { messages: ['b8', 'b9', 'b10', 'b11'].map(message), lastReadId: 'b9' },
    'day 0 >b8 b9 unreadDivider day 1 >b10 b11',
  ],
  [
    'with the divider below own messages',
    { messages: ['b1', 'a2', 'a3', 'b4'].map(message), lastReadId: 'b1' },
    'day 0 >b1 >a2 a3 unreadDivider >b4',
  ],
  [
    'without the divider if the last one was read',
    { messages: ['b8', 'b9'].map(message), lastReadId: 'b9' },
    'day 0 >b8 b9',
  ],
  [
    'with those being sent at the end, even if the clock is slow',
    { messages: ['b5', 'b12'].map(message), sendingMessages: [sending('a2')] },
    'day 0 >b5 day 1 >b12 >a2',
  ],
  [
    'with failed ones at the place where they failed',
    { messages: ['b5', 'b6'].map(message), sendingMessages: [sending('a3', 'b5'), sending('a4', 'b5'), sending('a7')] },
    'day 0 >b5 >a3 retryMessage a4 retryMessage >b6 >a7',
  ],
  [
    'with one that failed in the empty conversation above all later ones',
    { messages: ['b5', 'b6'].map(message), sendingMessages: [sending('a7', null)] },
    'day 0 >a7 retryMessage >b5 b6',
  ],
])('messages are listed %s', (_, scene, expected) => {
  expect(build(scene).map(write).join(' ')).toBe(expected);
});

test('a new message keeps the objects of all rows above it', () => {
  const messages = ['b1', 'b2', 'a3'].map(message);
  const before = build({ messages });
  const after = build({ messages: [...messages, message('a4')] });
  // Compares by identity, since equal but new objects would be rendered again.
  expect(after.slice(0, -1).every((item, place) => item === before[place])).toBe(true);
  expect(after).toHaveLength(before.length + 1);
});

test('after any change, the rows are the same as if they were all built again', () => {
  const random = new Random('rows');
  const between = (from: number, to: number) =>
    Array.from({ length: to - from }, (_, index) => message(`${random.pick(['a', 'b'])}${from + index}`));
  // High enough to leave room for many batches of 60 older messages.
  let first = 5000;
  // With 200 messages the builder saves marks at 50, 100 and 150, so the changes below fall
  // before, between and after them.
  let scene: Scene = { messages: between(first, first + 200) };
  const changes: (() => Partial<Scene>)[] = [
    () => ({ messages: [...scene.messages, message(`a${first + scene.messages.length}`)] }),
    () => ({ messages: [...between(first - 60, first), ...scene.messages] }),
    () => ({ messages: scene.messages.with(random.between(0, 150), message('b4999')) }),
    () => ({ messages: scene.messages.toSpliced(random.between(0, 150), 1) }),
    () => ({ lastReadId: random.pick([undefined, random.pick(scene.messages).id]) }),
    () => ({ sendingMessages: [sending('a3', random.pick(scene.messages).id), sending('a4')] }),
    () => ({ sendingMessages: [] }),
  ];
  for (let step = 0; step < 300; step++) {
    scene = { ...scene, ...random.pick(changes)() };
    // Adding, replacing or removing messages can change the first one, and the next changes count
    // from it.
    first = Number(scene.messages[0]!.timestamp);
    // The shared builder continues from its marks while the new one has none, so a mark that was
    // wrongly kept shows up as a difference.
    expect(build(scene).map(write)).toEqual(build(scene, new MessageItems()).map(write));
  }
});
