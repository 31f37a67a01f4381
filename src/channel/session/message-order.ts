import { Disposable } from '#core/foundation/disposable.ts';

type ProcessElement<T> = (inOrder: boolean, element: T) => void;

interface Entry<T> {
  readonly element: T;
  readonly key: number;
  readonly processElement: ProcessElement<T>;
  delayedAction: Disposable;
}

/**
 * Sorts elements that may arrive in the wrong order. An element that directly follows the last one is passed on at
 * once. Others wait a moment for missing ones. Elements that arrive too late are passed on out of order.
 */
export class MessageOrderingQueue<T> {
  lastProcessedKey: number | undefined;
  private queue: Entry<T>[] = [];
  private isHeld = false;

  constructor(
    private readonly orderingKeyExtractor: (element: T) => number,
    /** Calls a function later unless the result is disposed. */
    private readonly delayAction: (run: () => void) => Disposable,
  ) {}

  insert(element: T, processElement: ProcessElement<T>): void {
    const entry = this.add(element, processElement);
    if (this.isHeld) return;
    const { lastProcessedKey: last } = this;
    if (last !== undefined && (entry.key === last + 1 || entry.key < last)) this.process(entry.key);
    else entry.delayedAction = this.delayAction(() => this.process(entry.key));
  }

  /** Makes all elements wait until `release` is called, because many may be missing. */
  hold(): void {
    this.isHeld = true;
    for (const { delayedAction } of this.queue) delayedAction.dispose();
  }

  /** Ends the hold. The waiting elements are treated as if they had just arrived. */
  release(): void {
    if (!this.isHeld) return;
    this.isHeld = false;
    for (const { element, processElement } of this.queue.splice(0)) this.insert(element, processElement);
  }

  /** Passes on all elements up to the key, and those that follow without a gap, even during a hold. */
  process(upTo: number): void {
    this.queue.sort((one, other) => one.key - other.key);
    let handled: number | undefined;
    for (const entry of [...this.queue]) {
      if (entry.key > upTo && (handled === undefined || entry.key !== handled + 1)) return;
      handled = entry.key;
      this.doProcessElement(entry);
    }
  }

  /** The elements that haven't been passed on yet. */
  get waiting(): readonly T[] {
    return this.queue.map(({ element }) => element);
  }

  private add(element: T, processElement: ProcessElement<T>): Entry<T> {
    const key = this.orderingKeyExtractor(element);
    const entry: Entry<T> = { element, key, processElement, delayedAction: Disposable.empty };
    this.queue.push(entry);
    return entry;
  }

  private doProcessElement(entry: Entry<T>): void {
    this.queue.splice(this.queue.indexOf(entry), 1);
    entry.delayedAction.dispose();
    const inOrder = this.lastProcessedKey === undefined || entry.key > this.lastProcessedKey;
    if (inOrder) this.lastProcessedKey = entry.key;
    entry.processElement(inOrder, entry.element);
  }
}
