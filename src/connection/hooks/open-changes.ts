import { action, computed, observableRef } from 'mobx';
import { equalToDepth } from '#core/foundation/equal-to-depth.ts';

interface OpenChange<T> {
  readonly change: Partial<T>;
  /** The record from the service at the time of the change. */
  readonly recordBefore: T | undefined;
  readonly isAccepted: boolean;
}

/** Deeper than any setting, so that the comparison includes all levels. */
const ALL_LEVELS = 10;

/**
 * A record that the member can edit. Shows the latest data from the service together with all changes that haven't been
 * answered yet. If a change is refused, only its own fields are reset, unless they have been changed again.
 */
export class OpenChanges<T extends object> {
  @observableRef private accessor remote: T | undefined;
  /** Later changes override earlier ones. */
  @observableRef private accessor changes: readonly OpenChange<T>[] = [];
  /** The last request for each field. */
  private readonly requests = new Map<string, Promise<boolean>>();

  /** The record with all pending changes. Undefined until the service has sent it. */
  @computed get shown(): T | undefined {
    return this.remote && Object.assign({}, this.remote, ...this.changes.map(({ change }) => change));
  }

  /** Must be called with the record from every answer and event. */
  @action('Receive a record') receive(remote: T): void {
    this.remote = remote;
    this.changes = this.changes.filter(({ isAccepted }) => !isAccepted);
  }

  /**
   * Shows a change at once and sends it. Resolves to true if the service has accepted it. Changes of the same field are
   * sent one after the other, because the service keeps the last one that arrives.
   */
  async send(change: Partial<T>, request: () => PromiseLike<boolean>): Promise<boolean> {
    this.open(change);
    const fields = Object.keys(change);
    const answer = Promise.all(fields.map(field => this.requests.get(field))).then(request);
    for (const field of fields) this.requests.set(field, answer);
    const isAccepted = await answer;
    this.close(change, isAccepted);
    return isAccepted;
  }

  /** Shows a change that is sent later. Must be followed by `close`. */
  @action('Show a change') open(change: Partial<T>): void {
    this.changes = [...this.changes, { change, recordBefore: this.remote, isAccepted: false }];
  }

  /**
   * Ends a pending change. An accepted change stays visible until the service sends the record again. Fields that it
   * has already sent are left out.
   */
  @action('End a change') close(change: Partial<T>, isAccepted: boolean): void {
    this.changes = this.changes.flatMap(open => {
      if (open.change !== change) return [open];
      return isAccepted ? [{ ...open, change: this.withoutUpdatedFields(open), isAccepted }] : [];
    });
  }

  private withoutUpdatedFields({ change, recordBefore }: OpenChange<T>): Partial<T> {
    const wasUpdated = (field: string) =>
      !equalToDepth(recordBefore?.[field as keyof T], this.remote?.[field as keyof T], undefined, ALL_LEVELS);
    return Object.fromEntries(Object.entries(change).filter(([field]) => !wasUpdated(field))) as Partial<T>;
  }
}
