import type { Disposable } from '#core/foundation/disposable.ts';

/** Hands on what comes fast in one go, at most every 100 ms: drawing costs about the same for one row as for ten. */
export class Bursts<T> implements Disposable {
  private waiting: T[] = [];
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private readonly take: (items: readonly T[]) => void,
    private readonly interval = 100,
  ) {}

  /** The first after a pause is handed on at once. */
  add(...items: readonly T[]): void {
    this.waiting.push(...items);
    if (this.timer === undefined) this.flush();
  }

  /** For what mustn't wait, as a message of the member's own. */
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
