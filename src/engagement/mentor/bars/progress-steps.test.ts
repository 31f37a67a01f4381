/*
 * Checks the animation plan and the filled share as pure functions, without timers or rendering.
 * Each planned step is written as a short string of delay, count and gain, so an expected
 * animation reads as a list.
 */
import { expect, test } from 'vitest';
import { filledShare, type Progress, progressSteps } from './progress-steps.ts';

const count = (value: number, maxValue: number, prevMaxValue = 0): Progress => ({ value, maxValue, prevMaxValue });

// In the last case the gain spans the restart: 1 to fill up from 9 to 10, then 2 more, which makes
// 3.
test.each<[string, Progress, Progress, readonly string[]]>([
  ['a gain of points', count(3, 10), count(4, 10), ['0: 4/10 +1', '1000: 4/10']],
  ['the first value', count(3, 10), count(3, 10), ['0: 3/10', '1000: 3/10']],
  [
    'a new level',
    count(95, 100),
    count(105, 200, 100),
    ['0: 100/100 +10', '1500: 100/200 +10', '1700: 105/200 +10', '2200: 105/200'],
  ],
  ['a counter that restarts at 0', count(9, 10), count(0, 10), ['0: 10/10 +1', '1500: 0/10']],
  [
    'a counter that restarts above 0',
    count(9, 10),
    count(2, 10),
    ['0: 10/10 +3', '1500: 0/10 +3', '1700: 2/10 +3', '2200: 2/10'],
  ],
])('%s is shown step by step', (_, before, now, expected) => {
  const steps = progressSteps({ ...before, difference: 0 }, now).map(({ after, shown }) => {
    const { value, maxValue, difference } = shown;
    return `${after}: ${value}/${maxValue}${difference ? ` +${difference}` : ''}`;
  });
  expect(steps).toEqual(expected);
});

// The last three cases have no range to divide by. There the bar is full once the value has
// reached the maximum, and empty before.
test.each([
  [count(150, 200, 100), 0.5],
  [count(3, 4), 0.75],
  [count(100, 100, 100), 1],
  [count(99, 100, 100), 0],
  [count(0, 0), 1],
])('%j fills %d of the bar', (progress, share) => expect(filledShare(progress)).toBe(share));
