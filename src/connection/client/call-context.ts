/** How one call travels, where that differs from all others. */
export interface CallContext {
  /** False where the answer to an equal question that is already under way would be too old. */
  readonly queryDeduplication?: boolean;
  /** Lets the call reach the service after the page has gone. */
  readonly keepalive?: boolean;
  /**
   * After how many ms without an answer the service counts as out of reach. Counts from when the call leaves, however
   * long it has waited for a line.
   */
  readonly timeLimit?: number;
}

/** For changes that do no harm when they reach the service twice: they wait for a line, and may be tried again. */
export const repeatable: CallContext = { timeLimit: 30_000 };
