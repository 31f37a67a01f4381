/** Options for a single request. */
export interface CallContext {
  /** Set to false if the answer to an identical running query would be outdated. */
  readonly queryDeduplication?: boolean;
  /** Completes the request even if the page is closed. */
  readonly keepalive?: boolean;
  /** Timeout in ms. Counts from the moment when the request is sent, not while it waits for a connection. */
  readonly timeLimit?: number;
}

/** Options for mutations that can safely be sent twice. They wait for a connection and may be repeated. */
export const repeatable: CallContext = { timeLimit: 30_000 };
