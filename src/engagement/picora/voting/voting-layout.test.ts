/*
 * Checks from which height on voteAreaLayout grants an ad in an upright area.
 */
import { expect, test } from 'vitest';
import { voteAreaLayout } from './voting-layout.ts';

// With 480 px for the card, 562 leaves exactly the 82 px of the ad row, and the comparison demands
// more than that.
test.each([
  [600, true],
  [562, false],
  [540, false],
])('an area of 360 × %d px has room for an ad: %s', (height, hasRoomForAd) => {
  expect(voteAreaLayout({ width: 360, height })).toEqual({ maxCardHeight: 480, hasRoomForAd, isSideways: false });
});
