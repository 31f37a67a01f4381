import { Disposable } from '#core/foundation/disposable.ts';

const WAITS_MS = [0, 1000, 2000, 4000, 8000, 15_000];
const LARGEST_CHANCE_MS = 500;

/** Spaces the tries to reach the service again. A network that comes back ends the wait. */
export class ReconnectionWaits {
  readonly dispose = Disposable.fn();
  private readonly running = new Set<() => void>();

  constructor() {
    const endAll = () => {
      for (const end of this.running) end();
    };
    window.addEventListener('online', endAll);
    this.dispose.track(() => window.removeEventListener('online', endAll));
    this.dispose.track(endAll);
  }

  /** Always lets the current task finish: what the old socket still reports must not hit the next one. */
  wait(failedTries: number): Promise<void> {
    const wait = WAITS_MS[Math.min(failedTries, WAITS_MS.length - 1)]!;
    return new Promise(resolve => {
      const end = () => {
        clearTimeout(timer);
        this.running.delete(end);
        resolve();
      };
      const timer = setTimeout(end, wait && wait + Math.random() * LARGEST_CHANCE_MS);
      this.running.add(end);
    });
  }
}
