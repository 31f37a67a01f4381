import type { Disposable } from '#core/foundation/disposable.ts';

/**
 * Collects items that arrive in quick succession and passes them on together, at most every 100 ms. Drawing ten rows at
 * once costs about as much as drawing one.
 */
export class Bursts<T> implements Disposable {
  private waiting: T[] = [];
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private readonly take: (items: readonly T[]) => void,
    private readonly interval = 100,
  ) {}

  /** Adds items. After a pause they are passed on at once. */
  add(...items: readonly T[]): void {
    this.waiting.push(...items);
    if (this.timer === undefined) this.flush();
  }

  /** Passes on all items at once, for urgent ones such as the member's own messages. */
  flush(): void {
    clearTimeout(this.timer);
    this.timer = undefined;
    if (this.waiting.length === 0) return;
    const items = this.waiting;
    this.waiting = [];
    this.timer = setTimeout(() => this.flush(), this.interval);
    this.take(items);
  }

  dispose(): void {
    clearTimeout(this.timer);
  }
}
