import { type ListRest, scrollPause } from './list-rest.ts';
import { findRowsInView, type SeenRow } from './rows-in-view.ts';

/** Within this many px of the end the member counts as reading the newest. */
export const endNearness = 50;

/** A row, and how far it stands below the list's upper edge, or its middle below the list's middle, in px. */
export interface HeldRow {
  readonly uniqueKey: string;
  readonly distance: number;
  readonly isFromMiddle?: boolean;
}

interface PlaceOptions {
  /** Where the list begins and, unless the member leaves it, stays. */
  readonly dock: 'top' | 'bottom';
  /** After each layout, and after each scrolling of the member's own. */
  readonly onSettled: (isByMember: boolean) => void;
}

/**
 * Knows what the member reads, and puts it back after every layout that has moved it: rows come and go, pictures get their
 * size, blocks out of sight get their true height.
 */
export class ReadingPlace {
  private isAtDock = true;
  /** None while nothing in view can be read yet. */
  private held: HeldRow | undefined;
  private heldElement: HTMLElement | undefined;
  private seenBefore: readonly SeenRow[] = [];
  private isJumping = false;
  private lastTop = 0;
  private restTimer: number | undefined;
  private readonly observer = new ResizeObserver(() => this.restore());

  constructor(
    private readonly scroller: HTMLElement,
    /** Holds the blocks, and these the rows. Each row carries its key as `data-key`. */
    private readonly blocks: HTMLElement,
    private readonly rest: ListRest,
    private readonly options: PlaceOptions,
  ) {
    this.watch(scroller);
    this.watch(blocks.parentElement!);
    scroller.addEventListener('scroll', this.handleScroll, { passive: true });
  }

  dispose(): void {
    this.observer.disconnect();
    clearTimeout(this.restTimer);
    this.scroller.removeEventListener('scroll', this.handleScroll);
  }

  /** Gives what ends it. Every block wants it: what two of them change can cancel out in the whole. */
  watch(element: Element): () => void {
    this.observer.observe(element);
    return () => this.observer.unobserve(element);
  }

  /** What is being read; nothing at the dock. */
  get row(): HeldRow | undefined {
    return this.isAtDock ? undefined : this.held;
  }

  get distanceToEnd(): number {
    const { scrollHeight, scrollTop, clientHeight } = this.scroller;
    return scrollHeight - scrollTop - clientHeight;
  }

  private get distanceToDock(): number {
    return this.options.dock === 'top' ? this.scroller.scrollTop : this.distanceToEnd;
  }

  goToDock(): void {
    this.rest.interrupt();
    this.isAtDock = true;
    this.restore();
  }

  /** A row that isn't drawn yet is gone to as soon as it is. */
  goTo(row: HeldRow): void {
    this.rest.interrupt();
    clearTimeout(this.restTimer);
    this.hold(row);
    this.isJumping = true;
    this.restore();
  }

  /** Call it before other rows are drawn. */
  lookAround(): void {
    this.seenBefore = this.isAtDock || this.isJumping ? [] : findRowsInView(this.scroller, this.blocks);
  }

  /** Call it as soon as other rows are drawn, before anything there is measured. */
  restoreAfterChange(): void {
    const before = this.seenBefore;
    this.seenBefore = [];
    if (before.length > 0) this.findAgain(before);
    this.restore();
  }

  /** What was held may have left, or moved away from all the rest, as a day's heading does when older messages come. */
  private findAgain(before: readonly SeenRow[]) {
    const kept = before.flatMap(seen => {
      // A row that came into another block was made anew.
      const row = seen.row.isConnected ? seen.row : this.findElement(seen.row.dataset.key!);
      return row ? { ...seen, row } : [];
    });
    const [largest] = [...kept].sort((a, b) => b.height - a.height);
    if (!largest) {
      this.isAtDock = true;
      return;
    }
    const movedBy = ({ row, top }: SeenRow) => this.topOf(row) - top;
    const off = movedBy(largest);
    const held = kept.find(({ row }) => row.dataset.key === this.held?.uniqueKey);
    if (held && Math.abs(movedBy(held) - off) < 1) return;
    this.scroller.scrollTop += off;
    this.hold(this.findWhatIsRead());
  }

  restore(): void {
    const { scroller } = this;
    if (scroller.clientHeight === 0) return; // hidden
    if (this.rest.isPressed) {
      this.rest.keepPressed();
      this.lastTop = scroller.scrollTop;
      return;
    }
    if (this.isAtDock) scroller.scrollTop = this.options.dock === 'top' ? 0 : scroller.scrollHeight;
    else this.restoreHeldRow();
    this.lastTop = scroller.scrollTop; // the browser rounds and limits it
    this.options.onSettled(false);
  }

  private restoreHeldRow() {
    const row = this.findHeldElement();
    if (!row) {
      if (!this.isJumping) this.hold(this.findWhatIsRead());
      return;
    }
    if (this.isJumping) prepareAround(row);
    this.isJumping = false;
    const off = this.distanceOf(row) - this.held!.distance;
    if (Math.abs(off) >= 0.5) this.scroller.scrollTop += off;
    // Who sees the end as well follows it.
    if (this.distanceToDock < 1) this.isAtDock = true;
  }

  private readonly handleScroll = () => {
    const { scroller } = this;
    const by = scroller.scrollTop - this.lastTop;
    if (scroller.clientHeight === 0 || Math.abs(by) < 1) return; // hidden, or moved by ourselves
    const isLeap = Math.abs(by) > scroller.clientHeight;
    if (!isLeap) this.catchUp(by);
    this.isJumping = false;

    // The first step away lets go, or a growing list would pull a slow finger back.
    const isTowardsDock = this.options.dock === 'top' ? by < 0 : by > 0;
    this.isAtDock = this.distanceToDock <= (isTowardsDock ? this.dockNearness : 1);
    if (!this.isAtDock) this.hold(this.findWhatIsRead(isLeap));
    this.lastTop = scroller.scrollTop;
    this.waitForRest();
    this.options.onSettled(true);
  };

  /** A layout may have come between the member's scrolling and the news of it. */
  private catchUp(by: number) {
    const row = this.isAtDock ? undefined : this.findHeldElement();
    const off = row ? this.distanceOf(row) - (this.held!.distance - by) : 0;
    if (Math.abs(off) >= 1) this.scroller.scrollTop += off;
  }

  private waitForRest() {
    clearTimeout(this.restTimer);
    this.restTimer = window.setTimeout(() => {
      this.isAtDock ||= this.distanceToDock <= this.dockNearness;
    }, scrollPause);
  }

  private get dockNearness() {
    return this.options.dock === 'top' ? 1 : endNearness;
  }

  private hold(row: HeldRow | undefined) {
    this.isAtDock = false;
    this.held = row;
  }

  /** After a leap, as to a word that was searched for, the middle counts: there the browser puts it. */
  private findWhatIsRead(isFromMiddle = false): HeldRow | undefined {
    const seen = findRowsInView(this.scroller, this.blocks);
    const middle = this.scroller.clientHeight / 2;
    const found = isFromMiddle
      ? seen.find(({ top, height }) => top + height > middle)
      : (seen.find(({ top }) => top >= 0) ?? seen[0]);
    if (!found) return undefined;
    this.heldElement = found.row;
    const distance = isFromMiddle ? this.distanceFromMiddle(found.top, found.height) : found.top;
    return { uniqueKey: found.row.dataset.key!, distance, isFromMiddle };
  }

  private findHeldElement(): HTMLElement | undefined {
    const { heldElement, held } = this;
    if (!held) return undefined;
    if (!heldElement?.isConnected || heldElement.dataset.key !== held.uniqueKey) {
      this.heldElement = this.findElement(held.uniqueKey);
    }
    return this.heldElement;
  }

  private findElement(uniqueKey: string) {
    return this.blocks.querySelector<HTMLElement>(`[data-key="${CSS.escape(uniqueKey)}"]`) ?? undefined;
  }

  private topOf(row: Element) {
    return row.getBoundingClientRect().top - this.scroller.getBoundingClientRect().top;
  }

  private distanceOf(row: HTMLElement): number {
    const top = this.topOf(row);
    return this.held?.isFromMiddle ? this.distanceFromMiddle(top, row.offsetHeight) : top;
  }

  /** Of a row that is higher than the list, the beginning is read. */
  private distanceFromMiddle(top: number, height: number): number {
    return Math.min(top, top + (height - this.scroller.clientHeight) / 2);
  }
}

/** Lets the browser lay out a row's surroundings at once: among blocks of guessed height it would not stay where it is put. */
function prepareAround(row: HTMLElement) {
  const block = row.parentElement!;
  const blocks = [block.previousElementSibling, block, block.nextElementSibling] as (HTMLElement | null)[];
  const setVisibility = (value: string) => {
    for (const element of blocks) element?.style.setProperty('content-visibility', value);
  };
  setVisibility('visible');
  requestAnimationFrame(() => requestAnimationFrame(() => setVisibility('')));
}
