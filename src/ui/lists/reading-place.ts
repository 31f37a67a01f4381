import { type ListRest, scrollPause } from './list-rest.ts';
import { findRowsInView, type SeenRow } from './rows-in-view.ts';
import { ScrollProbe } from './scroll-probe.ts';

/** Distance from the end within which the list follows new rows, in px. */
export const endNearness = 50;

/** A row and its position. */
export interface HeldRow {
  readonly uniqueKey: string;
  /** Distance between the upper edges of the row and the list, in px. */
  readonly top: number | 'middle';
  /**
   * The width of the row, and the height that `top` is a part of: that of the row if it begins above the list, otherwise
   * that of the list. In a list of another width, texts have other line breaks, so only the proportion is kept.
   */
  readonly size?: { readonly width: number; readonly height: number };
}

interface PlaceOptions {
  /** The end at which the list starts. It stays there until the member scrolls. */
  readonly dock: 'top' | 'bottom';
  /** Called after each layout and each scrolling by the member. */
  readonly onSettled: (isByMember: boolean) => void;
}

/**
 * Remembers the row that the member is reading, and restores its position whenever the layout has moved it: when rows
 * are added or removed, when pictures load, or when hidden blocks get their real height.
 */
export class ReadingPlace {
  private isAtDock = true;
  /** Undefined while no row is visible yet. */
  private held: HeldRow | undefined;
  private heldElement: HTMLElement | undefined;
  private seenBefore: readonly SeenRow[] = [];
  private isJumping = false;
  private lastTop = 0;
  private restTimer: number | undefined;
  private readonly observer = new ResizeObserver(() => this.restore());
  private readonly scrollProbe: ScrollProbe;

  constructor(
    private readonly scroller: HTMLElement,
    /** Contains the blocks, which contain the rows. Each row has its key in `data-key`. */
    private readonly blocks: HTMLElement,
    private readonly rest: ListRest,
    private readonly options: PlaceOptions,
  ) {
    const content = blocks.parentElement!;
    this.scrollProbe = new ScrollProbe(scroller, content);
    this.watch(scroller);
    this.watch(content);
    scroller.addEventListener('scroll', this.handleScroll, { passive: true });
  }

  dispose(): void {
    this.observer.disconnect();
    this.scrollProbe.dispose();
    clearTimeout(this.restTimer);
    this.scroller.removeEventListener('scroll', this.handleScroll);
  }

  /**
   * Observes the size of an element and returns a function that stops it. Every block must be observed, because the
   * changes of two blocks may cancel each other out in the total height.
   */
  watch(element: Element): () => void {
    this.observer.observe(element);
    return () => this.observer.unobserve(element);
  }

  /** The row that is being read. Undefined at the dock. */
  get row(): HeldRow | undefined {
    return this.isAtDock ? undefined : this.held;
  }

  get distanceToEnd(): number {
    const { scrollHeight, scrollTop, clientHeight } = this.scroller;
    return scrollHeight - scrollTop - clientHeight;
  }

  private get dockTop(): number {
    return this.options.dock === 'top' ? 0 : this.scroller.scrollHeight;
  }

  private get distanceToDock(): number {
    return this.options.dock === 'top' ? this.scroller.scrollTop : this.distanceToEnd;
  }

  goToDock(): void {
    this.rest.interrupt();
    this.isAtDock = true;
    // Replaces a smooth scrolling by key or wheel, which would otherwise go on from the dock, and is ended at once.
    this.scroller.scrollTo({ top: this.dockTop, behavior: 'smooth' });
    this.scrollBack();
  }

  /** Scrolls to a row, or does so later if the row isn't drawn yet. */
  goTo(row: HeldRow): void {
    this.rest.interrupt();
    clearTimeout(this.restTimer);
    this.hold(row);
    this.isJumping = true;
    this.scrollBack();
  }

  /** Must be called before other rows are drawn. */
  lookAround(): void {
    this.handleScroll();
    this.seenBefore = this.isAtDock || this.isJumping ? [] : findRowsInView(this.scroller, this.blocks);
  }

  /** Must be called as soon as other rows have been drawn, before anything else measures the layout. */
  restoreAfterChange(): void {
    const before = this.seenBefore;
    this.seenBefore = [];
    if (before.length > 0) this.findAgain(before);
    this.scrollBack();
  }

  /**
   * Chooses a new row to hold, because the old one may have been removed or moved away from its neighbours. That
   * happens to the heading of a day when older messages are loaded.
   */
  private findAgain(before: readonly SeenRow[]) {
    const kept = before.flatMap(seen => {
      // A row that moved to another block has a new element.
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
    this.hold(this.findReadRow());
  }

  /** Must be called when something in the list may have been resized. */
  restore(): void {
    this.handleScroll();
    this.scrollBack();
  }

  private scrollBack() {
    const { scroller } = this;
    if (scroller.clientHeight === 0) return; // the list is hidden
    const isPressed = this.rest.keepPressed();
    if (!isPressed) this.scrollToPlace();
    this.lastTop = scroller.scrollTop; // read again, because the browser rounds and limits the value
    this.scrollProbe.reset();
    if (!isPressed) this.options.onSettled(false);
  }

  private scrollToPlace() {
    const { scroller } = this;
    if (this.isAtDock) {
      scroller.scrollTop = this.dockTop;
      return;
    }
    const row = this.findHeldElement();
    if (!row) {
      if (!this.isJumping) this.hold(this.findReadRow());
      return;
    }
    if (this.isJumping) prepareAround(row);
    this.isJumping = false;
    const top = this.findWantedTop(row);
    const off = this.topOf(row) - top;
    if (Math.abs(off) >= 0.5) scroller.scrollTop += off;
    if (this.held!.top !== 'middle') this.held = { ...this.held!, top, size: this.measure(row, top) };
    // If the end is visible as well, the list follows new rows from now on.
    if (this.distanceToDock < 1) this.isAtDock = true;
  }

  /**
   * Handles scrolling by the member. The browser may send the event one frame after the list has moved. So this is also
   * called before the position is restored, which would otherwise undo the movement.
   */
  private readonly handleScroll = () => {
    const { scroller } = this;
    const by = scroller.scrollTop - this.lastTop;
    if (scroller.clientHeight === 0 || Math.abs(by) < 1) return; // the list is hidden, or it scrolled by itself
    // If both scroll at once, a swipe must not be undone.
    const isByBrowser = !this.rest.isScrolling && this.scrollProbe.hasMoved;
    if (isByBrowser) {
      this.scrollBack();
      return;
    }
    this.rest.letGo();
    const isLeap = Math.abs(by) > scroller.clientHeight;
    if (!isLeap) this.catchUp(by);
    this.isJumping = false;

    // The first movement away from the dock releases the list. Otherwise a growing list would pull a slow finger back.
    const isTowardsDock = this.options.dock === 'top' ? by < 0 : by > 0;
    this.isAtDock = this.distanceToDock <= (isTowardsDock ? this.dockNearness : 1);
    if (!this.isAtDock) this.hold(this.findReadRow(isLeap));
    this.lastTop = scroller.scrollTop;
    this.waitForRest();
    this.options.onSettled(true);
  };

  /** Corrects the position if the layout has changed between the member's scrolling and its event. */
  private catchUp(by: number) {
    const row = this.isAtDock ? undefined : this.findHeldElement();
    const off = row ? this.topOf(row) - (this.findWantedTop(row) - by) : 0;
    if (Math.abs(off) >= 1) this.scroller.scrollTop += off;
  }

  private waitForRest() {
    clearTimeout(this.restTimer);
    this.restTimer = window.setTimeout(() => {
      this.isAtDock ||= this.distanceToDock <= this.dockNearness;
      this.scrollProbe.reset();
    }, scrollPause);
  }

  private get dockNearness() {
    return this.options.dock === 'top' ? 1 : endNearness;
  }

  private hold(row: HeldRow | undefined) {
    this.isAtDock = false;
    this.held = row;
  }

  /**
   * Returns the row that is being read. After a jump, for example by the browser's text search, that is the row in the
   * middle.
   */
  private findReadRow(isAfterLeap = false): HeldRow | undefined {
    const seen = findRowsInView(this.scroller, this.blocks);
    const middle = this.scroller.clientHeight / 2;
    const found = isAfterLeap
      ? seen.find(({ top, height }) => top + height > middle)
      : (seen.find(({ top }) => top >= 0) ?? seen[0]);
    if (!found) return undefined;
    this.heldElement = found.row;
    return { uniqueKey: found.row.dataset.key!, top: found.top, size: this.measure(found.row, found.top) };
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

  /** Returns where the held row belongs now, as the distance between the upper edges of the row and the list. */
  private findWantedTop(row: HTMLElement): number {
    const { top, size } = this.held!;
    // Rows that are higher than the list start at its upper edge.
    if (top === 'middle') return Math.max(0, (this.scroller.clientHeight - row.offsetHeight) / 2);
    const { width, height } = this.measure(row, top);
    return size && size.width !== width ? (top * height) / size.height : top;
  }

  private measure(row: HTMLElement, top: number) {
    return { width: row.offsetWidth, height: top < 0 ? row.offsetHeight : this.scroller.clientHeight };
  }
}

/**
 * Makes the browser lay out the blocks around a row at once. Otherwise the row would move again when their estimated
 * heights are corrected.
 */
function prepareAround(row: HTMLElement) {
  const block = row.parentElement!;
  const blocks = [block.previousElementSibling, block, block.nextElementSibling] as (HTMLElement | null)[];
  const setVisibility = (value: string) => {
    for (const element of blocks) element?.style.setProperty('content-visibility', value);
  };
  setVisibility('visible');
  requestAnimationFrame(() => requestAnimationFrame(() => setVisibility('')));
}
