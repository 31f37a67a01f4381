import { Disposable } from '#core/foundation/disposable.ts';

/** Runs now, or as soon as the browser says that there is a network again. */
export function waitUntilOnline(run: () => void): Disposable {
  if (navigator.onLine) {
    run();
    return Disposable.empty;
  }
  window.addEventListener('online', run, { once: true });
  return { dispose: () => window.removeEventListener('online', run) };
}
