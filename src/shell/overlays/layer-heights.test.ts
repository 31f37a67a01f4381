import { expect, test } from 'vitest';
import { getLayerHeights } from './layer-heights.ts';

/** Views have a fixed order among themselves, other layers have none. */
const sheet = {};
const view = (place: number) => ({ zIndex: 90 + place });

test.each([
  ['views in their order', [view(0), view(1)], [90, 91]],
  ['a view that is reopened below another', [view(1), view(0)], [91, 90]],
  ['a sheet, and a view opened from it', [view(0), view(1), sheet, view(2)], [90, 91, 91, 100]],
  ['a view opened from a sheet whose lower views have closed', [sheet, view(0), sheet], [90, 100, 100]],
])('the heights of %s', (_name, layers, heights) => {
  expect(getLayerHeights(layers)).toEqual(heights);
});
