/*
 * Checks the limits between no time, hours and days against a clock that stands still.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { getPlusBonusRemaining } from './plus-bonus-remaining.ts';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

beforeEach(() => {
  // With a running clock, the 24 hours of the fourth case could shrink to just under a day before
  // the function reads the time, and give 24 hours instead of 1 day. Vitest runs the returned
  // function after each test.
  vi.useFakeTimers({ now: 1_700_000_000_000 });
  return () => vi.useRealTimers();
});

test.each([
  [undefined, { format: 'none' }],
  [-1000, { format: 'none' }],
  [90 * MINUTE, { format: 'hours', amount: 2 }],
  [24 * HOUR, { format: 'days', amount: 1 }],
  [47 * HOUR, { format: 'days', amount: 1 }],
])('the remaining time of a free membership that ends in %s ms', (rest, remaining) => {
  const end = rest === undefined ? null : String(Date.now() + rest);
  expect(getPlusBonusRemaining({ murvelsPlusBonusDaysActiveUntil: end })).toEqual(remaining);
});
