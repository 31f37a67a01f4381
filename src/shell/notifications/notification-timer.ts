/** Ends a notification once: when its time is over, or earlier when somebody closes it. */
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

  /** Gives the function that takes the callback back. */
  onClose(callback: () => void): () => void {
    if (this.closed) callback();
    else this.closeCallbacks.add(callback);
    return () => this.closeCallbacks.delete(callback);
  }
}
