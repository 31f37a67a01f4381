export interface Fault {
  /** The operation whose next answers are meant; the path for one that isn't GraphQL. */
  readonly operation: string;
  /** How many answers; one unless told otherwise. */
  readonly times?: number;
  readonly delay?: number;
  /** An HTTP status in place of an answer. */
  readonly status?: number;
  /** GraphQL errors in place of data. */
  readonly errors?: readonly string[];
  /** The service declines: `true` for the field's usual error, else the field's value itself. */
  readonly refusal?: unknown;
  /** The connection breaks off without an answer. */
  readonly hangUp?: boolean;
}

/** What tests have ordered to go wrong. */
export class Faults {
  /** Whoever calls the API while this lasts finds nobody. */
  apiIsDownUntil = 0;
  private ordered: { fault: Fault; left: number }[] = [];

  order(fault: Fault): void {
    this.ordered.push({ fault, left: fault.times ?? 1 });
  }

  /** Takes the next fault ordered for this operation, if there is one. */
  take(operation: string): Fault | undefined {
    const entry = this.ordered.find(({ fault }) => fault.operation === operation);
    if (entry && --entry.left === 0) this.ordered = this.ordered.filter(other => other !== entry);
    return entry?.fault;
  }

  clear(): void {
    this.apiIsDownUntil = 0;
    this.ordered = [];
  }
}
