/** Options for a single request. */
export interface CallContext {
  /** Set to false if the answer to an identical running query would be outdated. */
  readonly queryDeduplication?: boolean;
  /**
   * Set to true if the first screen doesn't need the answer. The request then waits until that screen is visible and the
   * client can receive events, so that it neither slows the start nor misses a change.
   */
  readonly waitsForStart?: boolean;
  /** Cancels a query. Its answer isn't written to the cache either, where it could replace a newer one. */
  readonly signal?: AbortSignal;
  /** Completes the request even if the page is closed. */
  readonly keepalive?: boolean;
  /** Timeout in ms. Counts from the moment when the request is sent, not while it waits for a connection. */
  readonly timeLimit?: number;
  /** Set to true for a mutation that can safely be sent twice. It waits for a connection and may be repeated. */
  readonly isRepeatable?: boolean;
}

export const repeatable: CallContext = { isRepeatable: true, timeLimit: 30_000 };
