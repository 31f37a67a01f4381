import { action, observable } from 'mobx';
import { nextMemberAction } from '#core/environment/press.ts';
import { Deferred } from '#core/foundation/deferred.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';

const LONGEST_WAIT_MS = 3000;

/**
 * Delays less urgent requests until the first screen after the login is visible. They are then sent in their original
 * order. Sends them earlier if the member presses something, and after 3 s in any case.
 */
export class FirstScreen {
  readonly dispose = Disposable.fn();

  /** Whether the first screen is visible, or is no longer waited for. */
  @observable accessor isShown = false;
  private readonly showing = new Deferred();
  readonly shown = this.showing.promise;

  constructor() {
    this.dispose.track(disposableTimeout(LONGEST_WAIT_MS, () => this.show()));
    nextMemberAction().then(() => this.show());
  }

  /** Must be called by the first view as soon as it shows its main content. */
  @action('Show the first screen') show(): void {
    this.isShown = true;
    this.showing.resolve();
  }
}
