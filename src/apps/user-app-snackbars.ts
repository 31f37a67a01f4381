import type { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { defaultSnackbarLifetime } from '#ui/feedback/snackbar-queue.ts';
import type { SnackbarData, SnackbarService } from '#ui/feedback/snackbar-service.ts';

interface Turn extends Disposable {
  next?: SnackbarData;
}

/**
 * Limits the snackbars of apps made by members, so that they don't delay those of the client. Each app can show one at
 * a time; of the waiting ones only the newest is kept.
 */
export class UserAppSnackbars implements Disposable {
  private readonly turns = new Map<string, Turn>();

  constructor(private readonly snackbars: SnackbarService) {}

  show(appId: string, data: SnackbarData): void {
    const turn = this.turns.get(appId);
    if (turn) {
      turn.next = data;
      return;
    }
    this.snackbars.showSnackbar(data);
    this.turns.set(
      appId,
      disposableTimeout(defaultSnackbarLifetime, () => {
        const next = this.turns.get(appId)?.next;
        this.turns.delete(appId);
        if (next) this.show(appId, next);
      }),
    );
  }

  /** Called when an app is closed. Drops the snackbar that is still waiting. */
  endFor(appId: string): void {
    this.turns.get(appId)?.dispose();
    this.turns.delete(appId);
  }

  dispose(): void {
    for (const appId of [...this.turns.keys()]) this.endFor(appId);
  }
}
