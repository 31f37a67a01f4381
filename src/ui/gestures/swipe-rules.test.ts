/*
 * Pins down the numbers behind swiping: how far a pull moves a row, where it rests on release, how
 * much of the secondary action stays visible, and which movements count as a swipe.
 */
import { describe, expect, it } from 'vitest';
import { isSwipe } from './is-swipe.ts';
import { limitSwipe, restAfterSwipe, type SwipeSides, secondaryActionWidth } from './swipe-rules.ts';

const both: SwipeSides = { hasLeft: true, rightCount: 2 };
const onlyOneRight: SwipeSides = { hasLeft: false, rightCount: 1 };

describe('a row 400 px wide', () => {
  // Two right actions are 184 px wide, so -100 closes and -200 opens. A full swipe begins at 0.8 *
  // 400 = 320 px, and both bounds are inclusive.
  it.each([
    { sides: both, pulled: -100, rest: 0 },
    { sides: both, pulled: -200, rest: -184 },
    { sides: both, pulled: -330, rest: -400 },
    { sides: onlyOneRight, pulled: -100, rest: -92 },
    { sides: both, pulled: 91, rest: 0 },
    { sides: both, pulled: 92, rest: 92 },
    { sides: both, pulled: 320, rest: 400 },
  ])('pulled by $pulled comes to rest at $rest', ({ sides, pulled, rest }) => {
    // `toBe` tells 0 from -0, so a closed row must yield a plain 0.
    expect(restAfterSwipe(pulled, 400, sides)).toBe(rest);
  });

  it.each([
    { sides: both, pulled: -450, offset: -400 },
    { sides: both, pulled: 450, offset: 400 },
    { sides: onlyOneRight, pulled: 50, offset: 0 },
    { sides: { hasLeft: true, rightCount: 0 } as const, pulled: -50, offset: 0 },
  ])('pulled by $pulled moves by $offset', ({ sides, pulled, offset }) => {
    expect(limitSwipe(pulled, 400, sides)).toBeCloseTo(offset);
  });
});

// Covering starts at 2.5 * 92 = 230 px. At 276 px, 46 of the 92 px are covered, and from 322 px on
// the width stays at 0.
it.each([
  { offset: -184, width: 92 },
  { offset: -230, width: 92 },
  { offset: -276, width: 46 },
  { offset: -322, width: 0 },
  { offset: -400, width: 0 },
])('the secondary action is $width px wide at $offset', ({ offset, width }) => {
  expect(secondaryActionWidth(offset)).toBe(width);
});

// Neither value decides alone: 12 px pass in 100 ms but not in 200, and 50 px pass in 400 ms but
// not in 600.
it.each([
  { distance: 9, duration: 10, is: false },
  { distance: -12, duration: 100, is: true },
  { distance: 12, duration: 200, is: false },
  { distance: 50, duration: 400, is: true },
  { distance: 50, duration: 600, is: false },
])('$distance px in $duration ms: a swipe is $is', ({ distance, duration, is }) => {
  expect(isSwipe(distance, duration)).toBe(is);
});
