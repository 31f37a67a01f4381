import { action, compareStructural, computed, observableRef } from 'mobx';

type Change<T> = (value: T) => T;

/**
 * A value of the service that the member can change. Shows the service's value together with all changes that it hasn't
 * answered yet. A refusal only takes back its own change.
 */
export class OwnChanges<T> {
  /** The service's value, without open changes. */
  @observableRef accessor confirmed: T;
  /** Each is made on top of the earlier ones. */
  @observableRef private accessor openChanges: readonly Change<T>[] = [];

  constructor(confirmed: T) {
    this.confirmed = confirmed;
  }

  @computed get shown(): T {
    return this.openChanges.reduce((value, change) => change(value), this.confirmed);
  }

  /**
   * Must be called with the value of every answer and event. If it contains an open change, that change is over, even
   * if it is only answered later: the next value may come from another device.
   */
  @action('Receive a value') receive(value: T): void {
    this.confirmed = value;
    let before = value;
    this.openChanges = this.openChanges.filter(change => {
      const after = change(before);
      const isOpen = !compareStructural(before, after);
      before = after;
      return isOpen;
    });
  }

  /**
   * Shows a change. Returns a function that must be called when the service has answered. An accepted change stays
   * until the service sends the next value.
   */
  @action('Open a change') open(change: Change<T>): (isAccepted: boolean) => void {
    this.openChanges = [...this.openChanges, change];
    return action('End a change', isAccepted => {
      if (!this.openChanges.includes(change)) return;
      this.openChanges = this.openChanges.filter(other => other !== change);
      if (isAccepted) this.confirmed = change(this.confirmed);
    });
  }
}
