import { expect, test } from 'vitest';
import { fitPicture, type SizingMode } from './fit-picture.ts';

const wide = [600, 300] as const;
const small = [100, 50] as const;
const tall = [50, 80] as const;

test.each<[SizingMode, readonly [number, number], readonly [number, number]]>([
  ['fit', wide, [300, 150]],
  ['fit', small, [100, 50]],
  ['stretch', small, [300, 150]],
  ['stretch', tall, [125, 200]],
  ['source', wide, [600, 300]],
  ['fixed', wide, [40, 40]],
  ['autoHeight', tall, [40, 64]],
  ['autoWidth', tall, [25, 40]],
  ['autoShortSide', tall, [25, 40]],
  ['autoShortSide', small, [40, 20]],
])('a picture in the mode "%s" of %j is shown at %j', (mode, [width, height], shown) => {
  const frame = { mode, size: 40, available: { width: 300, height: 200 } };
  expect(fitPicture({ width, height }, frame)).toEqual({ width: shown[0], height: shown[1] });
});
