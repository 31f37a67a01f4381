import { observable } from 'mobx';
import { runNamedAction } from '#core/container/reactions.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';

/** Time until the loading screen offers a reload and a logout, in ms. */
const OVERDUE_AFTER_MS = 20_000;

/** Detects when the loading screen has been visible for too long, whatever the reason. */
export class LoadingScreenService {
  @observable accessor isOverdue = false;

  /** Called when the loading screen appears. Returns a function to call when it disappears. */
  readonly startWaiting = (): (() => void) => {
    const timer = disposableTimeout(OVERDUE_AFTER_MS, () => this.setOverdue(true));
    return () => {
      timer.dispose();
      this.setOverdue(false);
    };
  };

  private setOverdue(isOverdue: boolean): void {
    runNamedAction('Set loading overdue', () => {
      this.isOverdue = isOverdue;
    });
  }
}
