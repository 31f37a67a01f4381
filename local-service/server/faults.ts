export interface Fault {
  /** The operation whose next answers are meant; the path, or its beginning, for one that isn't GraphQL. */
  readonly operation: string;
  /** How many answers; one unless told otherwise. */
  readonly times?: number;
  readonly delay?: number;
  /** An HTTP status in place of an answer. */
  readonly status?: number;
  /** GraphQL errors in place of data. */
  readonly errors?: readonly string[];
  /** The service declines: `true` for the field's usual error, else the field's value itself. For a path, the answer. */
  readonly refusal?: unknown;
  /** Refuses only this one of the fields that are asked for, such as "friends". */
  readonly field?: string;
  /** The connection breaks off without an answer, before or after the service has done what was asked. */
  readonly hangUp?: boolean | 'afterwards';
}

/** What tests have ordered to go wrong. */
export class Faults {
  /** Whoever calls the API while this lasts finds nobody. */
  apiIsDownUntil = 0;
  private ordered: { fault: Fault; left: number }[] = [];

  order(fault: Fault): void {
    if (!fault.operation) throw new Error('A fault needs the operation or path that it is for');
    this.ordered.push({ fault, left: fault.times ?? 1 });
  }

  /** Takes the next fault ordered for this operation or path, if there is one. */
  take(operation: string): Fault | undefined {
    const isMeant = (ordered: string) =>
      ordered.startsWith('/') ? operation.startsWith(ordered) : operation === ordered;
    const entry = this.ordered.find(({ fault }) => isMeant(fault.operation));
    if (entry && --entry.left === 0) this.ordered = this.ordered.filter(other => other !== entry);
    return entry?.fault;
  }

  clear(): void {
    this.apiIsDownUntil = 0;
    this.ordered = [];
  }
}
