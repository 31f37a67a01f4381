/*
 * Checks that an effect which reads the day sees the new date after a jump of the system time,
 * through either of the two events that can wake the clock, and that it leaves no timer behind.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { observeEffect } from '../container/reactions.ts';
import { startOfToday } from './clock.ts';

afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

test.each([
  ['when the page becomes visible', () => document.dispatchEvent(new Event('visibilitychange'))],
  ['ten seconds later', () => vi.advanceTimersByTime(10_000)],
])('after a night in which the device slept, the day changes %s', (_, wakeUp) => {
  vi.useFakeTimers({ now: new Date('2024-06-10T22:00') });
  // A bare event target is enough, since the clock only adds and removes a listener on it.
  vi.stubGlobal('document', new EventTarget());
  let day = 0;
  const stop = observeEffect({ name: 'Read the day' }, () => {
    day = new Date(startOfToday()).getDate();
  });
  vi.setSystemTime(new Date('2024-06-11T08:00')); // without running timers
  expect(day).toBe(10);
  wakeUp();
  expect(day).toBe(11);
  stop();
  expect(vi.getTimerCount()).toBe(0);
});
