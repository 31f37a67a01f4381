import type { FetchPolicy } from '@apollo/client';

const INTERVAL_MS = 300_000;

/** Returns cached answers and queries the service again at most every five minutes. */
export class PeriodicRefreshQuery<T> {
  private lastNetworkCall = Date.now();

  constructor(
    private readonly query: (fetchPolicy: FetchPolicy) => Promise<T>,
    /** If false, an outdated answer is returned at once, and the new one with the next call. */
    private readonly waitsForNetwork: boolean,
  ) {}

  get(): Promise<T> {
    if (Date.now() - this.lastNetworkCall <= INTERVAL_MS) return this.query('cache-first');
    this.lastNetworkCall = Date.now();
    if (this.waitsForNetwork) return this.query('network-only');
    const known = this.query('cache-first');
    void this.query('network-only');
    return known;
  }
}
