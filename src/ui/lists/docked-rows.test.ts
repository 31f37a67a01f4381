/*
 * Checks where the drawn rows begin and how many rows are counted from the end.
 */
import { expect, test } from 'vitest';
import { countUpTo, findFirstDrawn } from './docked-rows.ts';

const items = (from: number, to: number) =>
  Array.from({ length: to - from }, (_, index) => ({ uniqueKey: `${from + index}` }));

test.each([
  ['the newest', items(0, 100), 70],
  ['as many when older ones are put in front', items(-50, 100), 120],
  ['as many when one is taken away there', items(1, 100), 69],
  ['the new ones as well', items(0, 140), 70],
  ['all when the counting has lost its start', items(0, 99), 0],
  ['all of a few', items(90, 100), 0],
])('drawn are %s', (_name, given, first) => {
  // The 30 rows end with row 99. With 50 older ones in front, its index is 149, so the first is
  // 120.
  expect(findFirstDrawn(given, 30, '99')).toBe(first);
});

test('a message far up is drawn together with some before it', () => {
  // 60 rows from 40 to the end, and 30 before it.
  expect(countUpTo(items(0, 100), '40')).toBe(90);
  expect(countUpTo(items(0, 100), '10')).toBe(100);
  expect(countUpTo(items(0, 100), 'gone')).toBe(0);
});
