import { OwnChanges } from '#core/container/own-changes.ts';

/** A record whose fields the member can change. Undefined until the service has sent it. */
export class RecordChanges<T extends object> extends OwnChanges<T | undefined> {
  /** The last request for each field. */
  private readonly requests = new Map<string, Promise<boolean>>();

  constructor() {
    super(undefined);
  }

  /** Shows a change that is sent later. Returns a function that must be called with the answer. */
  openFields(change: Partial<T>): (isAccepted: boolean) => void {
    return this.open(record => record && { ...record, ...change });
  }

  /**
   * Shows a change and sends it. Resolves to true if the service has accepted it. Changes of the same field are sent one
   * after the other, because the service keeps the last one that arrives.
   */
  async send(change: Partial<T>, request: () => PromiseLike<boolean>): Promise<boolean> {
    const end = this.openFields(change);
    const fields = Object.keys(change);
    const answer = Promise.all(fields.map(field => this.requests.get(field))).then(request);
    for (const field of fields) this.requests.set(field, answer);
    const isAccepted = await answer;
    end(isAccepted);
    return isAccepted;
  }
}
