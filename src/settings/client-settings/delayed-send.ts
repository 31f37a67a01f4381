import type { CallContext } from '#connection/client/call-context.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';

/** Delays sending until no change has been made for a while. */
export class DelayedSend {
  readonly dispose = Disposable.fn();

  private quietPeriod = Disposable.empty;
  private lastSend = Promise.resolve();

  constructor(private readonly send: (context?: CallContext) => Promise<void>) {
    this.dispose.track(() => this.quietPeriod.dispose());
  }

  /** Restarts the delay. With 0, sends immediately. */
  sendAfter(ms: number): void {
    this.quietPeriod.dispose();
    if (ms === 0) this.sendNow();
    else this.quietPeriod = disposableTimeout(ms, () => this.sendNow());
  }

  /**
   * Sends one change after the other, because the service keeps the last one that arrives. Only a closing page doesn't
   * wait for earlier requests.
   */
  sendNow(context?: CallContext): Promise<void> {
    this.quietPeriod.dispose();
    this.lastSend = context?.keepalive ? this.send(context) : this.lastSend.then(() => this.send());
    return this.lastSend;
  }
}
