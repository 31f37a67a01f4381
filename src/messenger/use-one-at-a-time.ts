import { useRef } from 'react';

/**
 * Returns a function that runs a task. Calls are ignored while the previous task is still running, for example after a
 * double click.
 */
export function useOneAtATime(): (run: () => Promise<unknown>) => Promise<void> {
  const isRunning = useRef(false);
  return async run => {
    if (isRunning.current) return;
    isRunning.current = true;
    try {
      await run();
    } finally {
      isRunning.current = false;
    }
  };
}
