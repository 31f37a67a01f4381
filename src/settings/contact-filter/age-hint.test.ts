/*
 * Checks findAgeHint for combinations of block, age and rank.
 */
import { expect, test } from 'vitest';
import { findAgeHint } from './age-hint.ts';

// The row without age and rank expects family, because a missing age counts as 18 and a missing
// rank as normal.
test.each([
  [true, 40, 'VIVOZA', 'block'],
  [false, 17, 'FAMILY', 'stammi'],
  [false, 17, undefined, 'stammi'],
  [false, 17, 'VIVOZA', undefined],
  [false, 30, 'NORMAL', 'family'],
  [false, undefined, undefined, 'family'],
  [false, 30, 'FAMILY', undefined],
  [false, 30, 'HONOR', undefined],
] as const)('the hint for a member (blocked: %s, age: %s, rank: %s) is %s', (isBlocked, age, status, hint) => {
  expect(findAgeHint(isBlocked, { age, status })).toBe(hint);
});
