import { reportFailure } from '#core/failures/report-failure.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';

const FIRST_WAIT_MS = 5000;
const LONGEST_WAIT_MS = 5 * 60_000;

/** Runs each request only once at a time, and repeats failed ones after a delay. */
export class PendingRequests {
  readonly dispose = Disposable.fn();
  private readonly pending = new Map<string, Promise<boolean>>();

  /**
   * Runs a request, which resolves to true if it was answered. Until then, further calls with the same name share its
   * result.
   */
  run(name: string, request: () => Promise<boolean>, wait = FIRST_WAIT_MS): Promise<boolean> {
    const pending = this.pending.get(name);
    if (pending) return pending;
    const result = request()
      .catch(error => {
        reportFailure('An answer could not be read', error);
        return false;
      })
      .then(isAnswered => {
        this.pending.delete(name);
        if (!isAnswered && !this.dispose.disposed) this.retryLater(name, request, wait);
        return isAnswered;
      });
    this.pending.set(name, result);
    return result;
  }

  private retryLater(name: string, request: () => Promise<boolean>, wait: number): void {
    const timer = this.dispose.track(
      disposableTimeout(wait, () => {
        this.dispose.untrack(timer);
        this.run(name, request, Math.min(2 * wait, LONGEST_WAIT_MS));
      }),
    );
  }
}
