import { observable } from 'mobx';
import { runNamedAction } from '#core/container/reactions.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';

/** When the member is offered a way out, although everything may still turn out well. */
const PATIENCE_MS = 20_000;

/** Notices when somebody looks at the loading screen for too long, whatever it is that doesn't come. */
export class LoadingScreenService {
  @observable accessor isOverdue = false;

  /** The loading screen has appeared. To be told by the returned function when it goes. */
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
