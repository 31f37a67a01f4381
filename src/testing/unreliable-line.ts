import { UnansweredError } from '#connection/client/call-errors.ts';
import { delay } from '#core/foundation/delay.ts';

/** A connection to a simulated service. While it is broken, it loses requests, answers and events. */
export class UnreliableLine {
  isBroken = false;
  /** Events arrive in the order in which they were sent, so none arrives before this time. */
  private latestEvent = 0;

  constructor(
    private readonly random: (limit: number) => number,
    /** How many requests and answers, and how many events, are lost while the line isn't broken, in percent. */
    private readonly lostShare = 0,
  ) {}

  /**
   * Asks the service for something, which may take `longest` ms. If the request or its answer is lost, it rejects like
   * a client that doesn't know whether the service has carried out the request.
   */
  async ask<T>(carryOut: () => T, longest = 500): Promise<T> {
    await this.travel(longest / 2);
    const answer = carryOut();
    await this.travel(longest / 2);
    return answer;
  }

  /** Sends an event to the client, which arrives within `longest` ms or never. */
  async tell(receive: () => void, longest = 300): Promise<void> {
    const now = Date.now();
    this.latestEvent = Math.max(this.latestEvent, now + this.random(longest));
    await delay(this.latestEvent - now);
    if (!this.isLost()) receive();
  }

  private async travel(longest: number): Promise<void> {
    await delay(this.random(longest));
    if (!this.isLost()) return;
    await delay(this.random(3000));
    throw new UnansweredError('the line is broken');
  }

  private isLost(): boolean {
    return this.isBroken || this.random(100) < this.lostShare;
  }
}
