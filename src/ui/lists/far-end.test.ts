/*
 * Takes a single `FarEnd` through successive positions; their order matters, since each answer
 * depends on the steps before.
 */
import { expect, test } from 'vitest';
import { FarEnd } from './far-end.ts';

test('more rows are requested two heights before the end, again at the end, and until the list is full', () => {
  const end = new FarEnd();
  // At a height of 700, near means below 1400. Falling back to 100 rows lowers the remembered
  // count.
  const steps = [
    ['far away', 5000, 100, false],
    ['near', 1300, 100, true],
    ['nearer', 600, 100, false],
    ['a sign that rows are loading', 650, 101, true],
    ['which failed', 600, 100, false],
    ['there', 0, 100, true],
    ['older rows', 3000, 150, false],
    ['away and back', 1300, 150, true],
    ['a few rows', 1350, 152, true],
  ] as const;
  for (const [name, distance, rowCount, isAsked] of steps) {
    expect([name, end.wantsMore(distance, 700, rowCount)]).toEqual([name, isAsked]);
  }
});
