import type { CallContext } from '#connection/client/call-context.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';

/** Sends changes when the member has left them alone for a while. */
export class DelayedSend {
  readonly dispose = Disposable.fn();

  private quietPeriod = Disposable.empty;
  private lastSend = Promise.resolve();

  constructor(private readonly send: (context?: CallContext) => Promise<void>) {
    this.dispose.track(() => this.quietPeriod.dispose());
  }

  /** Begins the quiet period anew; 0 has none. */
  sendAfter(ms: number): void {
    this.quietPeriod.dispose();
    if (ms === 0) this.sendNow();
    else this.quietPeriod = disposableTimeout(ms, () => this.sendNow());
  }

  /** One change follows the other, since the service keeps what reaches it last. A closing page can't wait for that. */
  sendNow(context?: CallContext): Promise<void> {
    this.quietPeriod.dispose();
    this.lastSend = context?.keepalive ? this.send(context) : this.lastSend.then(() => this.send());
    return this.lastSend;
  }
}
