/*
 * Tests `ChannelMessageList` with fake timers, so its delays only pass when a test advances the
 * clock. Messages are reduced to a few fields, and their numeric ids define the order. Short tests
 * check single arrival orders and limits, while a long simulation mixes outages, late answers and
 * gaps, and compares the list with everything that was said.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { randomFrom } from '../../testing/random-from.ts';
import { type ChannelMessage, clientMessengerMessageType, type SpokenMessage } from './channel-message.ts';
import { ChannelMessageList } from './message-lists.ts';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const spoken = (id: number, formattedText = '') =>
  ({ __typename: 'ChannelMsgPublic', id: String(id), sender: { id: '1' }, formattedText }) as SpokenMessage;
/**
 * Skips the ordering queue and is shown at once. In the row "10 p", the visible 10 is therefore
 * this message, while the public one still waits.
 */
const mirrored = { __typename: clientMessengerMessageType, id: '10' } as ChannelMessage;

function createList() {
  const logEvent = vi.fn();
  const list = new ChannelMessageList({ logEvent } as never);
  return { list, logEvent, shown: () => list.messages.map(({ id }) => id).join(' ') };
}

// In "11 ~ 13 12", 12 directly follows 11, so it is shown at once and takes the waiting 13 with
// it. In "11 ~ 13 ~ 12", the wait for 12 has ended and 13 is visible, so 12 is added behind it and
// logged as late.
test.each([
  // "~" waits 50 ms, "p" is a private message from the messenger
  ['10', '', 0],
  ['10 p', '10', 0],
  ['10 ~ 11', '10 11', 0],
  ['10 12 11 ~', '10 11 12', 0],
  ['11 ~ 13', '11', 0],
  ['11 ~ 13 12', '11 12 13', 0],
  ['11 ~ 13 ~ 12', '11 13 12', 1],
  ['11 ~ 11 ~ 13 13 ~', '11 13', 0],
])('messages that arrive as "%s" are shown as "%s"', (arrivals, expected, late) => {
  const { list, logEvent, shown } = createList();
  for (const arrival of arrivals.split(' ')) {
    if (arrival === '~') vi.advanceTimersByTime(50);
    else list.add(arrival === 'p' ? mirrored : spoken(Number(arrival)));
  }
  expect(shown()).toBe(expected);
  expect(logEvent).toHaveBeenCalledTimes(late);
});

test('a message from another channel is shown although it has the id of an earlier one', () => {
  const { list, shown } = createList();
  // The second "eins" equals a waiting message and is dropped. "zwei" has the same id but another
  // text, so it is kept.
  for (const text of ['eins', 'zwei', 'eins']) list.add(spoken(10, text));
  vi.advanceTimersByTime(50);
  list.add(spoken(10, 'drei'));
  vi.advanceTimersByTime(50);
  expect(shown()).toBe('10 10 10');
});

test('after any sequence of outages, each message that the service still has is shown exactly once', () => {
  const random = randomFrom(1);
  const chance = (share: number) => random(100) < share * 100;
  for (let run = 0; run < 400; run++) {
    // If the answer takes very long, newer messages are already visible.
    const isSlow = run % 2 === 1;
    const { list } = createList();
    const said: SpokenMessage[] = [];
    let lastId = 0;
    let isConnected = true;
    let answers: (() => void)[] = [];
    const join = () => {
      list.hold();
      const take = list.expectRecentMessages();
      // Copied at the time of the request, so the answer lacks whatever is said before it arrives.
      const recentMessages = said.slice(-30);
      answers.push(() => take(recentMessages));
    };
    for (let step = 0; step < 150; step++) {
      // The id grows even if nothing is said, so a gap doesn't prove that a message was lost.
      lastId += chance(0.5) ? 1 : 3;
      const message = spoken(lastId);
      if (chance(0.6)) {
        said.push(message);
        if (isConnected) list.add(message);
      }
      if (isConnected ? chance(0.05) : chance(0.15)) {
        isConnected = !isConnected;
        if (isConnected) join();
      }
      if (chance(0.3)) {
        // Several joins may be waiting. An answer to a join before the latest `hold` adds its
        // messages but doesn't end the hold.
        for (const arrive of answers) arrive();
        answers = [];
      }
      // 20 s exceed the longest hold of 10 s, so waiting messages appear before the answer.
      vi.advanceTimersByTime(isSlow && chance(0.02) ? 20_000 : 30);
    }
    list.expectRecentMessages()(said.slice(-30));
    const shown = list.messages.map(({ id }) => Number(id));
    // In slow runs, missed messages may land behind newer ones, so only completeness is compared
    // there.
    expect(isSlow ? shown.sort((one, other) => one - other) : shown).toEqual(said.map(({ id }) => Number(id)));
  }
}, 30_000);

test('new messages that wait for an answer are shown after 10 s without one', () => {
  const { list, shown } = createList();
  list.hold();
  list.expectRecentMessages();
  list.add(spoken(10));
  vi.advanceTimersByTime(9900);
  expect(shown()).toBe('');
  // The hold ends at 10,000 ms, then the message waits the usual 50 ms for earlier ones.
  vi.advanceTimersByTime(200);
  expect(shown()).toBe('10');
});

test('removes the oldest messages, and "/clear" brings none of them back', () => {
  const { list } = createList();
  for (let id = 1; id <= 1005; id++) list.add(spoken(id));
  vi.advanceTimersByTime(50);
  // The oldest message is only removed once the list exceeds 1000, so it levels off at 1001, and 1
  // to 4 are gone.
  expect([list.messages.length, list.messages[0]!.id]).toEqual([1001, '5']);
  list.clear();
  // Clearing keeps the last processed id, 1005, so only 1006 counts as missed.
  list.expectRecentMessages()([spoken(1004), spoken(1005), spoken(1006)]);
  expect(list.messages.map(({ id }) => id)).toEqual(['1006']);
});
