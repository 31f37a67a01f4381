/*
 * Tests the timing of the refresh cycles with fake timers, and the merging of a fresh record into
 * a shown one with fixed random numbers. The timing tests start from four visible channels, so a
 * cycle of 12 seconds has a step every 3 seconds. Timers are advanced asynchronously, because a
 * step awaits its query before it schedules the next one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { ChannelGroup } from '../entries/channel-records.ts';
import { ChannelGroupRefresh } from './channel-group-refresh.ts';
import { mergeRefreshedGroup } from './merge-refreshed-group.ts';

/**
 * The id doubles as the category name, which lets the merge test see which of two records the info
 * came from.
 */
const group = (id: string, ...others: string[]) =>
  ({
    id,
    info: { mainCategoryName: id },
    previewMembers: { friends: [], watchlist: [], others: others.map(member => ({ id: member })) },
  }) as unknown as ChannelGroup;

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

function start() {
  const updated: string[] = [];
  const fetchGroups = vi.fn(async (ids: readonly string[]) => ids.map(id => group(id)));
  // An object, so that a test can flip the switch after the refresh has been created.
  const state = { isSwitchedOff: false };
  const refresh = new ChannelGroupRefresh({
    fetchGroups,
    update: ({ id }) => updated.push(id),
    isSwitchedOff: () => state.isSwitchedOff,
  });
  // Nothing is scheduled yet at this point, since the refresh only starts when it becomes active.
  refresh.setVisibleChannels(['a', 'b', 'c', 'd']);
  refresh.setActive(true);
  return { refresh, updated, fetchGroups, state };
}

test('sends one query per cycle and updates each visible channel once, at equal intervals', async () => {
  const { refresh, updated, fetchGroups, state } = start();
  await vi.advanceTimersByTimeAsync(2999);
  expect(fetchGroups).not.toHaveBeenCalled();
  for (let count = 1; count <= 4; count++) {
    await vi.advanceTimersByTimeAsync(count === 1 ? 1 : 3000);
    expect(updated).toHaveLength(count);
  }
  // Sorted, because the channels are updated in random order.
  expect(updated.toSorted()).toEqual(['a', 'b', 'c', 'd']);
  expect(fetchGroups).toHaveBeenCalledTimes(1);

  // The sixth cycle still begins with a short interval, and continues with longer ones.
  await vi.advanceTimersByTimeAsync(4 * 12_000 + 3000);
  // Five cycles take 60 seconds, and the sixth sends its query 3 seconds later. The wait before
  // that step was still computed with a count of five. From then on it is 18 seconds divided by
  // four channels, or 4.5 seconds.
  expect(fetchGroups).toHaveBeenCalledTimes(6);
  const { length } = updated;
  await vi.advanceTimersByTimeAsync(4499);
  expect(updated).toHaveLength(length);
  await vi.advanceTimersByTimeAsync(1);
  expect(updated).toHaveLength(length + 1);

  state.isSwitchedOff = true;
  await vi.advanceTimersByTimeAsync(60_000);
  // The step that was already scheduled still runs, and none follows it.
  expect(updated).toHaveLength(length + 2);
  refresh.dispose();
});

test("restarts the interval after scrolling, and sends no queries while the list isn't visible", async () => {
  const { refresh, updated, fetchGroups } = start();
  await vi.advanceTimersByTimeAsync(2000);
  refresh.setVisibleChannels(['e', 'f']);
  // Two channels share the 12 seconds, so the first step is due 6 seconds after the scrolling. The
  // 2 seconds before it don't count.
  await vi.advanceTimersByTimeAsync(5999);
  expect(fetchGroups).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  expect(updated).toHaveLength(1);
  refresh.setActive(false);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(updated).toHaveLength(1);
});

// Each case lists the shown members, the fresh ones, the random draws and the expected result. In
// the first, 6, 7 and 9 take the places of 1, 2 and 4, while 3 and 5 stay where they are.
test.each([
  ['at most three pictures', ['1', '2', '3', '4', '5'], ['6', '7', '8', '9', '0'], [0, 0.3, 0.99], '6 7 3 9 5'],
  ['keeps the positions of members who are already shown', ['1', '2'], ['2', '1', '3'], [0, 0, 0], '1 2'],
  ['fills an empty place', [], ['1', '2', '3'], [0.9, 0.9, 0], '1'],
  ['shows the only new member', ['1'], ['2'], [0.9, 0.9, 0.9], '2'],
  ['changes nothing without new members', ['1'], [], [0, 0, 0], '1'],
])('%s', (_case, shown, fresh, draws, expected) => {
  // Each call uses up one draw, so a case has to supply as many as the merge asks for.
  const random = () => draws.shift()!;
  const merged = mergeRefreshedGroup(group('a', ...shown), group('b', ...fresh), random);
  expect(merged.previewMembers.others.map(({ id }) => id).join(' ')).toBe(expected);
  expect(merged.info.mainCategoryName).toBe('a');
});
