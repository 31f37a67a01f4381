/*
 * Checks that an entry takes its target's place in both directions and that unknown ids change
 * nothing.
 */
import { expect, test } from 'vitest';
import { moveEntry } from './move-entry.ts';

test.each([
  ['a', 'c', 'bcad'],
  ['d', 'b', 'adbc'],
  ['a', 'gone', 'abcd'],
  ['gone', 'a', 'abcd'],
])('dropping %s on %s leads to the order %s', (id, targetId, order) => {
  expect(moveEntry([...'abcd'], entry => entry, id, targetId).join('')).toBe(order);
});
