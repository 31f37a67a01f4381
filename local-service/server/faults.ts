export interface Fault {
  /** The name of an operation, or the beginning of a path for requests that aren't GraphQL. */
  readonly operation: string;
  /** Number of answers that fail. Defaults to 1. */
  readonly times?: number;
  readonly delay?: number;
  /** An HTTP status that is sent instead of an answer. */
  readonly status?: number;
  /** GraphQL errors that are sent instead of data. */
  readonly errors?: readonly string[];
  /**
   * With `true`, the field returns the usual error of its type. Any other value is returned as it is. For a path, it is
   * the whole answer.
   */
  readonly refusal?: unknown;
  /** Limits the refusal to one of the requested fields, for example "friends". */
  readonly field?: string;
  /** Closes the connection without an answer. With "afterwards", the request is still carried out. */
  readonly hangUp?: boolean | 'afterwards';
}

/** The errors that tests have requested. */
export class Faults {
  /** Until this time, the API can't be reached. */
  apiIsDownUntil = 0;
  private ordered: { fault: Fault; left: number }[] = [];

  order(fault: Fault): void {
    if (!fault.operation) throw new Error('A fault needs the name of an operation or a path');
    this.ordered.push({ fault, left: fault.times ?? 1 });
  }

  /** Returns the next requested error for this operation or path, if there is one. */
  take(operation: string): Fault | undefined {
    const matches = (ordered: string) =>
      ordered.startsWith('/') ? operation.startsWith(ordered) : operation === ordered;
    const entry = this.ordered.find(({ fault }) => matches(fault.operation));
    if (entry && --entry.left === 0) this.ordered = this.ordered.filter(other => other !== entry);
    return entry?.fault;
  }

  clear(): void {
    this.apiIsDownUntil = 0;
    this.ordered = [];
  }
}
