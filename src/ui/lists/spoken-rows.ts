import type { DockedListItem } from './row-blocks.ts';

/** A busy room would never stop talking: one row is told in this time, in ms. */
const pause = 5000;
/** In ms. A screen reader tells what is typed, and shouldn't be interrupted. */
const pauseAfterKey = 3000;
/** New rows stand among this many at the end. */
const tailLength = 20;

/** Picks the new rows of a list that a screen reader tells: the newest one after each pause, and never the member's own. */
export class SpokenRows<Item extends DockedListItem> {
  private known: ReadonlySet<string> = new Set();
  private newest: Item | undefined;
  private earliest = 0;
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly speak: (item: Item) => void) {}

  /** Called with all rows, each time that there are others. */
  update(items: readonly Item[]): void {
    const tail = items.slice(-tailLength);
    const isKnown = ({ uniqueKey }: Item) => this.known.has(uniqueKey);
    const lastKnown = tail.findLastIndex(isKnown);
    // Without a known row, the list has only just been filled.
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
