/*
 * Checks the size calculations of the games tab: how cards spread over rows, how large they get,
 * and how many icons fit beside the counter.
 */
import { expect, test } from 'vitest';
import { fitGameIcons } from './fit-game-icons.ts';
import { buildHighlightRows } from './highlight-rows.ts';
import type { TopGameChannel } from './top-game-channel.ts';

/**
 * `withGames` lists the indexes of the channels that get one game.
 */
const channels = (count: number, withGames: readonly number[] = []) =>
  Array.from({ length: count }, (_, index) => ({ games: withGames.includes(index) ? [{}] : [] }) as TopGameChannel);

// At 700 px, floor(700 / 328) gives 2 cards per row and at most 4 rows, so the ninth channel is
// dropped. At 300 px there is 1 card per row and at most 3 rows.
test.each([
  [700, 9, [2, 2, 2, 2]],
  [700, 3, [2, 1]],
  [300, 5, [1, 1, 1]],
  [390, 0, []],
])('%i px wide, %i channels: rows of %o', (width, count, expected) => {
  expect(buildHighlightRows(channels(count), width).map(row => row.channels.length)).toEqual(expected);
});

test('cards fill the width, and a card with games makes its row higher', () => {
  const [first, second] = buildHighlightRows(channels(4, [1]), 700);
  expect(first).toMatchObject({ itemWidth: 326, footerHeight: 128 });
  expect(second).toMatchObject({ itemWidth: 326, footerHeight: 68 });
});

// 20 px is narrower than the arrow, which would give a negative number of places without the clamp
// to 0.
test.each([
  [200, 5, 5, { shown: 2, overflow: 3 }],
  [200, 3, 3, { shown: 3, overflow: 0 }],
  [200, 1, 5, { shown: 1, overflow: 4 }],
  [20, 2, 2, { shown: 0, overflow: 2 }],
])('%i px for %i icons of %i games', (width, iconCount, gameCount, expected) => {
  expect(fitGameIcons(width, iconCount, gameCount)).toEqual(expected);
});
