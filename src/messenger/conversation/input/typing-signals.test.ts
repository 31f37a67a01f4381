/*
 * Checks the timing of TypingSignals with a fake clock, collecting both signals in one list.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { TypingSignals } from './typing-signals.ts';

// Starts above 30 000, because the first signal needs a clock value greater than REPEAT_MS.
beforeEach(() => void vi.useFakeTimers({ now: 1_000_000 }));
afterEach(() => void vi.useRealTimers());

test('typing is reported every 30 s, and its end after 2 s or when the member leaves', () => {
  const told: string[] = [];
  const signals = new TypingSignals({ sendTyping: () => told.push('typing'), sendStopTyping: () => told.push('stop') });
  for (let second = 0; second < 65; second++) {
    signals.handleChange('Hallo');
    vi.advanceTimersByTime(1000);
  }
  // Sent at seconds 0, 31 and 62, as a gap of exactly 30 s is not enough. Each change restarts the
  // 2 s timer, so no stop comes between.
  expect(told).toEqual(['typing', 'typing', 'typing']);
  vi.advanceTimersByTime(2000);
  signals.handleChange('Hallo du');
  signals.dispose();
  vi.advanceTimersByTime(10_000);
  expect(told.slice(3)).toEqual(['stop', 'typing', 'stop']);
});
