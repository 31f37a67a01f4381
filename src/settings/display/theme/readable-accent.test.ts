/*
 * Checks both limits of toReadableAccent and a colour between them.
 */
import { expect, test } from 'vitest';
import { toReadableAccent } from './readable-accent.ts';

test.each([
  ['white becomes grey', [255, 255, 255], [170, 170, 170]],
  ['black becomes grey', [0, 0, 0], [50, 50, 50]],
  ['yellow stays yellow', [255, 255, 0], [192, 192, 0]],
  ['a readable colour stays as it is', [242, 141, 25], [242, 141, 25]],
] as const)('%s', (_case, picked, accent) => {
  // White has brightness 255, so each channel is scaled by 170 / 255 to 170.
  expect(toReadableAccent(picked)).toEqual(accent);
});
