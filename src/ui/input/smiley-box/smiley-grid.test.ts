/*
 * Checks the grid at widths around its limits: at 428 px a seventh smiley just fits, at 427 px it
 * doesn't.
 */
import { expect, test } from 'vitest';
import { fitSmileyGrid } from './smiley-grid.ts';

test.each([
  [400, { smileysPerRow: 6, width: 352 }],
  [427, { smileysPerRow: 6, width: 352 }],
  [428, { smileysPerRow: 7, width: 412 }],
  [68, { smileysPerRow: 1, width: 52 }],
  [67, undefined],
])('a box of %i px holds %o', (boxWidth, grid) => {
  expect(fitSmileyGrid(boxWidth)).toEqual(grid);
});
