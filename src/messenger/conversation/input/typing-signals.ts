/*
 * Turns text changes into two signals for the partner: typing, repeated while changes go on, and
 * stop, sent 2 s after the last change or on disposal.
 */
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import type { ClientConversationState } from '../../state/client-conversation-state.ts';

const REPEAT_MS = 30_000;
const STOP_MS = 2000;

/** Tells the partner when the member starts and stops typing. */
export class TypingSignals {
  readonly dispose = Disposable.fn();

  /**
   * 0 means that no typing signal is pending, so the next non-empty text passes the interval check
   * at once.
   */
  private lastSendTyping = 0;
  private stop = Disposable.empty;

  constructor(private readonly state: Pick<ClientConversationState, 'sendTyping' | 'sendStopTyping'>) {
    this.dispose.track(() => {
      // Cancelled first, or the timer could send a second stop later.
      this.stop.dispose();
      if (this.lastSendTyping > 0) this.sendStop();
    });
  }

  handleChange(text: string): void {
    const now = Date.now();
    if (text && now - this.lastSendTyping > REPEAT_MS) {
      this.state.sendTyping();
      this.lastSendTyping = now;
    }
    this.stop.dispose();
    this.stop = disposableTimeout(STOP_MS, () => this.sendStop());
  }

  private sendStop(): void {
    this.lastSendTyping = 0;
    this.state.sendStopTyping();
  }
}
