import type { DockedListItem } from './row-blocks.ts';

/** At most one row is announced in this time, in ms. In a busy channel the screen reader would never stop talking. */
const pause = 5000;
/** Pause after a key press, in ms. Screen readers read out what is typed and shouldn't be interrupted. */
const pauseAfterKey = 3000;
/** New rows are only searched for among this many at the end. */
const tailLength = 20;

/** Selects the new rows that a screen reader announces: the newest one after each pause, and never the member's own. */
export class SpokenRows<Item extends DockedListItem> {
  private known: ReadonlySet<string> = new Set();
  private newest: Item | undefined;
  private earliest = 0;
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly speak: (item: Item) => void) {}

  /** Must be called with all rows after every change. */
  update(items: readonly Item[]): void {
    const tail = items.slice(-tailLength);
    const isKnown = ({ uniqueKey }: Item) => this.known.has(uniqueKey);
    const lastKnown = tail.findLastIndex(isKnown);
    // If none of the rows is known, the list has just been loaded.
    const added = lastKnown < 0 ? [] : tail.slice(lastKnown + 1);
    this.known = new Set(tail.map(({ uniqueKey }) => uniqueKey));
    this.newest = added.findLast(({ isOwn }) => !isOwn) ?? this.newest;
    if (this.newest && this.timer === undefined) this.wait();
  }

  noteKey(): void {
    this.earliest = Math.max(this.earliest, Date.now() + pauseAfterKey);
  }

  dispose(): void {
    clearTimeout(this.timer);
  }

  private readonly wait = () => {
    const time = this.earliest - Date.now();
    if (time > 0) {
      this.timer = setTimeout(this.wait, time);
      return;
    }
    this.timer = undefined;
    this.earliest = Date.now() + pause;
    const { newest } = this;
    this.newest = undefined;
    if (newest) this.speak(newest);
  };
}
