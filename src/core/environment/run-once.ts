import { DOUBLE_CLICK_MS } from '#shared/double-press.ts';
import { delay } from '../foundation/delay.ts';
import { memberMemory } from '../storage/member-memory.ts';

/** The names of the tasks that are running or have just been started. */
const busy = memberMemory(new Set<string>());

/**
 * Runs a task that a press has started, such as a command or a request that must not be sent twice. Does nothing while a
 * task of the same name is running, or if this is the second press of a double press, whose first one may already be
 * answered. Not for buttons that are pressed several times on purpose.
 */
export async function runOnce(name: string, task: () => Promise<unknown>): Promise<void> {
  if (busy.has(name)) return;
  busy.add(name);
  const doubleClick = delay(DOUBLE_CLICK_MS);
  try {
    await task();
  } finally {
    doubleClick.then(() => busy.delete(name));
  }
}
