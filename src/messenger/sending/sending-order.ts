import { Deferred } from '#core/foundation/deferred.ts';
import { disposableInterval } from '#core/foundation/timers.ts';

/** The longest time for which an unanswered text delays the next one. Doesn't include outages. */
const LONGEST_TURN_SECONDS = 5;

/** Sends the texts of a conversation one after the other, so that they arrive in order. */
export class SendingOrder {
  private readonly lastTurns = new Map<string, Promise<void>>();

  constructor(private readonly isConnected: () => boolean) {}

  /** Calls `send` when the previous text has been answered or has waited long enough. */
  async send<TAnswer>(conversationId: string, send: () => PromiseLike<TAnswer>): Promise<TAnswer> {
    const turnBefore = this.lastTurns.get(conversationId);
    const turn = new Deferred();
    this.lastTurns.set(conversationId, turn.promise);
    if (turnBefore) await turnBefore;

    let seconds = 0;
    const timer = disposableInterval(1000, () => {
      if (this.isConnected()) seconds += 1;
      if (seconds === LONGEST_TURN_SECONDS) turn.resolve();
    });
    try {
      return await send();
    } finally {
      timer.dispose();
      turn.resolve();
      if (this.lastTurns.get(conversationId) === turn.promise) this.lastTurns.delete(conversationId);
    }
  }
}
