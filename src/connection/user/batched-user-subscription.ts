/*
 * Collects requested member ids for a short time and hands them over together, so that a list of
 * members doesn't open one subscription per row.
 */
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';

const BATCH_WAIT_MS = 25;

/** Subscribes to changes of many members with few subscriptions. Events update the cached records. */
export class BatchedUserSubscription {
  readonly dispose = Disposable.fn();

  private readonly subscribed = new Set<string>();
  private readonly waiting = new Set<string>();
  private timer = Disposable.empty;

  constructor(private readonly subscribeToAll: (ids: string[]) => Disposable) {
    this.dispose.track(() => this.timer.dispose());
  }

  subscribe(userId: string): void {
    if (this.subscribed.has(userId)) return;
    this.waiting.add(userId);
    this.timer.dispose();
    // Each new id restarts the wait. With requests at 0 and 20 ms, one batch with both ids goes
    // out at 45 ms.
    this.timer = disposableTimeout(BATCH_WAIT_MS, () => this.subscribeBatch());
  }

  private subscribeBatch(): void {
    const ids = [...this.waiting];
    this.waiting.clear();
    for (const id of ids) this.subscribed.add(id);
    this.dispose.track(this.subscribeToAll(ids));
  }
}
