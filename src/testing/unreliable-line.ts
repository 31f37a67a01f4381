import { UnansweredError } from '#connection/client/call-errors.ts';
import { delay } from '#core/foundation/delay.ts';

/** A connection to a simulated service. While it is broken, it loses requests, answers and events. */
export class UnreliableLine {
  isBroken = false;
  /** Events arrive in the order in which they were sent, so none arrives before this time. */
  private latestEvent = 0;

  constructor(private readonly random: (limit: number) => number) {}

  /**
   * Asks the service for something, which may take `longest` ms. If the request or its answer is lost, it rejects like
   * a client that doesn't know whether the service has carried out the request. `lostShare` says how often this happens
   * even if the line isn't broken: to so many of 100 requests, and of 100 answers.
   */
  async ask<T>(carryOut: () => T, longest = 500, lostShare = 0): Promise<T> {
    await this.travel(longest / 2, lostShare);
    const answer = carryOut();
    await this.travel(longest / 2, lostShare);
    return answer;
  }

  /** Sends an event to the client. It arrives within `longest` ms after the one before it, or never. */
  async tell(receive: () => void, longest = 300): Promise<void> {
    const now = Date.now();
    this.latestEvent = Math.max(this.latestEvent, now + this.random(longest));
    await delay(this.latestEvent - now);
    if (!this.isBroken) receive();
  }

  private async travel(longest: number, lostShare: number): Promise<void> {
    await delay(this.random(longest));
    if (!this.isBroken && this.random(100) >= lostShare) return;
    await delay(this.random(3000));
    throw new UnansweredError('the line is broken');
  }
}
