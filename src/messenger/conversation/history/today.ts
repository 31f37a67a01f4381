/*
 * Holds the start of the current day and moves it on with a timer that sets itself again at each
 * midnight.
 */
import { action, observable } from 'mobx';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';

/** The start of the current day, in ms. Observable, and updated at midnight. */
export class Today {
  readonly dispose = Disposable.fn();

  @observable accessor start = startOfDay(0);
  private midnight = Disposable.empty;

  constructor() {
    // Looks up the timer on disposal, because each midnight replaces it.
    this.dispose.track(() => this.midnight.dispose());
    this.waitForMidnight();
  }

  private waitForMidnight(): void {
    this.midnight = disposableTimeout(startOfDay(1) - Date.now(), () => {
      this.update();
      this.waitForMidnight();
    });
  }

  @action('A new day has begun') private update(): void {
    this.start = startOfDay(0);
  }
}

function startOfDay(daysAhead: number): number {
  const date = new Date();
  // A day past the month's end rolls over: the 32nd of January is the 1st of February.
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() + daysAhead).getTime();
}
