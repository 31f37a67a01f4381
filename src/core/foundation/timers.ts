import type { Disposable } from './disposable.ts';

export function disposableTimeout(ms: number, run: () => void): Disposable {
  const timer = setTimeout(run, ms);
  return { dispose: () => clearTimeout(timer) };
}

export function disposableInterval(ms: number, run: () => void): Disposable {
  const timer = setInterval(run, ms);
  return { dispose: () => clearInterval(timer) };
}

/** Runs a function when the page is idle, but at the latest after `timeout` ms. */
export function runWhenIdle(run: () => void, timeout: number): void {
  if (typeof requestIdleCallback === 'function') requestIdleCallback(() => run(), { timeout });
  else setTimeout(run, 0);
}
