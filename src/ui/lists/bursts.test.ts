/*
 * Checks on a fake clock when `Bursts` hands its items on.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { Bursts } from './bursts.ts';

afterEach(() => vi.useRealTimers());

test('items that arrive within 100 ms are passed on together, the first item and urgent ones at once', () => {
  vi.useFakeTimers();
  const handedOn: string[] = [];
  const bursts = new Bursts<string>(items => handedOn.push(items.join('')));
  bursts.add('a');
  bursts.add('b', 'c');
  vi.advanceTimersByTime(99);
  expect(handedOn).toEqual(['a']);
  // The timer started by `a` has 1 ms left, so `d` still joins `b` and `c`.
  bursts.add('d');
  vi.advanceTimersByTime(1);
  expect(handedOn).toEqual(['a', 'bcd']);
  bursts.add('e');
  bursts.flush();
  vi.advanceTimersByTime(1000);
  bursts.add('f');
  expect(handedOn).toEqual(['a', 'bcd', 'e', 'f']);
  // Waits behind the timer started by `f`, which `dispose` then cancels.
  bursts.add('g');
  bursts.dispose();
  vi.advanceTimersByTime(1000);
  expect(handedOn).toHaveLength(4);
});
