/*
 * Checks the order, the spacing and the error handling of the queue on a faked clock, which also
 * sets what `Date.now()` returns.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { delay } from '../foundation/delay.ts';
import { enqueueAdTask } from './prompt-queue.ts';

beforeEach(() => {
  vi.useFakeTimers();
});

afterEach(() => {
  vi.useRealTimers();
});

test("prompts are shown one at a time, half a second apart, and a failed one doesn't block the next", async () => {
  const started: [string, number][] = [];
  const begin = Date.now();
  const prompt = (name: string, ms: number) => async () => {
    started.push([name, Date.now() - begin]);
    await delay(ms);
    if (name === 'broken') throw new Error(name);
    return name;
  };

  const first = enqueueAdTask(prompt('tracking', 100));
  const broken = expect(enqueueAdTask(prompt('broken', 200))).rejects.toThrow('broken');
  const third = enqueueAdTask(prompt('push', 0));
  await vi.runAllTimersAsync();

  // The first prompt takes 100 ms, and the pause of 500 ms puts the second at 600. That one fails
  // after 200 ms, but is followed by the same pause: 600 + 200 + 500 = 1300.
  expect(started).toEqual([
    ['tracking', 0],
    ['broken', 600],
    ['push', 1300],
  ]);
  await broken;
  expect(await Promise.all([first, third])).toEqual(['tracking', 'push']);
});
