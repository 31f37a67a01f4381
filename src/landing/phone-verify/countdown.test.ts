import { expect, it, vi } from 'vitest';
import { createCountdown, formatCountdown } from './countdown.ts';

it.each([
  [180_000, true, '03:00'],
  [179_001, true, '03:00'],
  [179_000, true, '02:59'],
  [1, true, '00:01'],
  [0, true, '00:00'],
  [65_000, false, '5'],
  [0, false, '0'],
])('shows %i ms (minutes: %s) as %s', (milliseconds, showMinutes, text) => {
  expect(formatCountdown(milliseconds, showMinutes)).toBe(text);
});

it('ends once, at the first tick after the page was asleep for too long', () => {
  vi.useFakeTimers();
  const onDone = vi.fn();
  const countdown = createCountdown({ duration: 5000, showMinutes: false, onDone });
  vi.advanceTimersByTime(1000);
  expect(countdown.timerText.value).toBe('4');
  vi.setSystemTime(Date.now() + 60_000);
  vi.advanceTimersByTime(3000);
  expect(countdown.timerText.value).toBe('0');
  expect(countdown.done.value).toBe(true);
  expect(onDone).toHaveBeenCalledOnce();
  vi.useRealTimers();
});
