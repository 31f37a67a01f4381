/*
 * Checks on a faked clock when the name of a task is taken and when it is free again.
 */
import { expect, test, vi } from 'vitest';
import { runOnce } from './run-once.ts';

test('a double press and a slow answer run a task once, but other tasks can run meanwhile', async () => {
  vi.useFakeTimers();
  const runs: string[] = [];
  const press = (name: string, answerTime = 0) =>
    runOnce(name, async () => {
      runs.push(name);
      await vi.advanceTimersByTimeAsync(answerTime);
    });
  await press('info');
  await press('info');
  await press('report');
  expect(runs).toEqual(['info', 'report']);

  await vi.advanceTimersByTimeAsync(500);
  // Not awaited yet, so the next press finds the name still taken and returns without running its
  // task.
  const slow = press('info', 2000);
  await press('info');
  await slow;
  expect(runs).toEqual(['info', 'report', 'info']);
  vi.useRealTimers();
});
