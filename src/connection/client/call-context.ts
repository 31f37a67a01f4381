/** How one call travels, where that differs from all others. */
export interface CallContext {
  /** False where the answer to an equal question that is already under way would be too old. */
  readonly queryDeduplication?: boolean;
  /** Lets the call reach the service after the page has gone. */
  readonly keepalive?: boolean;
  /** After how many ms without an answer the service counts as out of reach. */
  readonly timeLimit?: number;
}
