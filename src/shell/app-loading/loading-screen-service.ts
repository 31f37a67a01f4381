import { observable } from 'mobx';
import { runNamedAction } from '#core/container/reactions.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';

/** How long members look at the loading screen before it offers them a way out. */
const PATIENCE_MS = 20_000;

/** Notices when the loading screen has been shown for too long, whatever the reason. */
export class LoadingScreenService {
  @observable accessor isOverdue = false;

  /** Called when the loading screen appears. Returns the function to call when it goes. */
  readonly startWaiting = (): (() => void) => {
    const patience = disposableTimeout(PATIENCE_MS, () => this.setOverdue(true));
    return () => {
      patience.dispose();
      this.setOverdue(false);
    };
  };

  private setOverdue(isOverdue: boolean): void {
    runNamedAction('Set loading overdue', () => {
      this.isOverdue = isOverdue;
    });
  }
}
