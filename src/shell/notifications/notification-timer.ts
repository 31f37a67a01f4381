/** Closes a notification when its time is over, or earlier on request. The callbacks are only called once. */
export class NotificationTimer {
  closed = false;

  private readonly closeCallbacks = new Set<() => void>();
  private timeout: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly lifeTime: number) {}

  startTimeout(): void {
    this.timeout = setTimeout(this.close, this.lifeTime);
  }

  readonly close = (): void => {
    if (this.closed) return;
    this.closed = true;
    clearTimeout(this.timeout);
    for (const callback of this.closeCallbacks) callback();
    this.closeCallbacks.clear();
  };

  /**
   * Calls the callback when the notification closes, or at once if it is already closed. Returns a function that
   * removes the callback.
   */
  onClose(callback: () => void): () => void {
    if (this.closed) callback();
    else this.closeCallbacks.add(callback);
    return () => this.closeCallbacks.delete(callback);
  }
}
