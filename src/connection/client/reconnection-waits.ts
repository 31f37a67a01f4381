const WAITS_MS = [0, 1000, 2000, 4000, 8000, 15_000];
const MAX_RANDOM_MS = 500;

/** Determines the delays between attempts to reconnect. */
export class ReconnectionWaits {
  private readonly running = new Set<() => void>();

  /** Starts the next attempt at once. */
  end(): void {
    for (const end of this.running) end();
  }

  /** Always asynchronous, so that late events of the old socket don't affect the next one. */
  wait(failedTries: number): Promise<void> {
    const wait = WAITS_MS[Math.min(failedTries, WAITS_MS.length - 1)]!;
    return new Promise(resolve => {
      const end = () => {
        clearTimeout(timer);
        this.running.delete(end);
        resolve();
      };
      const timer = setTimeout(end, wait && wait + Math.random() * MAX_RANDOM_MS);
      this.running.add(end);
    });
  }
}
