/*
 * Checks how splitChannelGroups sorts groups into large and small rows under different options,
 * and that isLast marks just the final row of each list.
 */
import { expect, test } from 'vitest';
import type { ListedChannelGroup } from './channel-records.ts';
import { splitChannelGroups } from './split-channel-groups.ts';

/**
 * Each number is the online count of one room.
 */
const group = (name: string, ...rooms: number[]) =>
  ({ id: name, name, channels: rooms.map(onlineUserCount => ({ onlineUserCount })) }) as unknown as ListedChannelGroup;

/**
 * Flirt reaches the limit of 10 only as the sum 6 + 4, and Köln stays one below it. Hof, with 1
 * member, is treated like an empty channel.
 */
const groups = [group('Flirt', 6, 4), group('Köln', 9), group('Emden', 0), group('Hof', 1), group('Quiz', 30)];

test.each([
  [{ grouped: true, showsEmptyGroups: false }, ['Flirt', 'Quiz'], ['Köln']],
  [{ grouped: true, showsEmptyGroups: true }, ['Flirt', 'Quiz'], ['Köln', 'Emden', 'Hof']],
  [{ grouped: false, showsEmptyGroups: false }, ['Flirt', 'Köln', 'Emden', 'Hof', 'Quiz'], []],
])('separates large and small channels with %o', (options, big, small) => {
  const { bigRows, smallRows } = splitChannelGroups(groups, { size: 'default', ...options });
  expect(bigRows.map(({ key }) => key)).toEqual(big);
  expect(smallRows.map(({ key }) => key)).toEqual(small);
  for (const rows of [bigRows, smallRows]) {
    // For a list without rows both sides are empty arrays, so the check holds there too.
    expect(rows.filter(({ isLast }) => isLast)).toEqual(rows.slice(-1));
  }
});
