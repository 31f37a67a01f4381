import { action, computed, observableRef } from 'mobx';
import { equalToDepth } from '#core/foundation/equal-to-depth.ts';

interface OpenChange<T> {
  readonly change: Partial<T>;
  /** What the service had told when the member changed it. */
  readonly toldBefore: T | undefined;
  readonly isAccepted: boolean;
}

/** Deeper than any setting. */
const WHOLE = 10;

/**
 * A record of the service that the member changes. What is shown is what the service last told, and over it, field by
 * field, the changes that it hasn't answered yet. A refusal takes away its own fields only, and only while they
 * weren't changed again.
 */
export class OpenChanges<T extends object> {
  @observableRef private accessor told: T | undefined;
  /** The latest lies on top. */
  @observableRef private accessor changes: readonly OpenChange<T>[] = [];

  /** Undefined until the service has sent the record. */
  @computed get shown(): T | undefined {
    return this.told && Object.assign({}, this.told, ...this.changes.map(({ change }) => change));
  }

  /** Called with every answer and every event that brings the record. */
  @action('Take a record from the service') tell(told: T): void {
    this.told = told;
    this.changes = this.changes.filter(({ isAccepted }) => !isAccepted);
  }

  /** Shows the change at once, and tells later whether the service has taken it. */
  async send(change: Partial<T>, request: () => PromiseLike<boolean>): Promise<boolean> {
    this.open(change);
    const isAccepted = await request();
    this.close(change, isAccepted);
    return isAccepted;
  }

  /** For changes that wait for others before they are sent. Each ends by `close`. */
  @action('Show a change') open(change: Partial<T>): void {
    this.changes = [...this.changes, { change, toldBefore: this.told, isAccepted: false }];
  }

  /**
   * What was accepted stays on top until the service tells the record anew, unless it has told these fields meanwhile.
   */
  @action('Take the answer to a change') close(change: Partial<T>, isAccepted: boolean): void {
    this.changes = this.changes.flatMap(open => {
      if (open.change !== change) return [open];
      return isAccepted ? [{ ...open, change: this.untoldPart(open), isAccepted }] : [];
    });
  }

  private untoldPart({ change, toldBefore }: OpenChange<T>): Partial<T> {
    const wasToldAnew = (field: string) =>
      !equalToDepth(toldBefore?.[field as keyof T], this.told?.[field as keyof T], undefined, WHOLE);
    return Object.fromEntries(Object.entries(change).filter(([field]) => !wasToldAnew(field))) as Partial<T>;
  }
}
