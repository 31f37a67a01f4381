import { delay } from '../foundation/delay.ts';

const PAUSE_MS = 500;

let last: Promise<unknown> = Promise.resolve();

/** Runs tasks that show a system dialog one after the other, with a pause after each. */
export function enqueueAdTask<T>(task: () => Promise<T>): Promise<T> {
  const result = last.then(task);
  const pause = () => delay(PAUSE_MS);
  last = result.then(pause, pause);
  return result;
}
