import { BlockDrawing } from './block-drawing.ts';
import { FarEnd } from './far-end.ts';
import { ListRest } from './list-rest.ts';
import { endNearness, type HeldRow, ReadingPlace } from './reading-place.ts';
import { type DockedListItem, type RowBlock, RowBlocks } from './row-blocks.ts';

export type Dock = 'top' | 'bottom';

interface DockedRowsOptions {
  readonly dock: Dock;
  /** The row to start at, as soon as it is loaded. */
  readonly start: HeldRow | undefined;
  readonly onFarEndReached: () => void;
  readonly onAtEndChanged: (isAtEnd: boolean) => void;
  /** Called when rows that had to wait may be shown. */
  readonly onRested: () => void;
}

/** Manages the blocks and the scroll position of a docked list, and decides when to load more rows. */
export class DockedRows<Item extends DockedListItem> {
  blocks: readonly RowBlock<Item>[] = [];
  private readonly cutter = new RowBlocks<Item>();
  private readonly farEnd = new FarEnd();
  private neededIds: ReadonlySet<number> = new Set();
  private rowCount = 0;
  private target: HeldRow | undefined;
  private isUntouched = true;
  private isAtEnd: boolean | undefined;
  private scroller: HTMLElement | undefined;
  private rest: ListRest | undefined;
  private place: ReadingPlace | undefined;
  private drawing: BlockDrawing | undefined;

  constructor(
    items: readonly Item[],
    private readonly options: DockedRowsOptions,
  ) {
    this.target = options.start;
    this.take(items);
  }

  /** Starts to observe the list. Returns a function that stops it. */
  attach(scroller: HTMLElement, blocks: HTMLElement): () => void {
    const { dock, onRested } = this.options;
    const rest = new ListRest(scroller, wasPressed => {
      // The member may just have scrolled, by selecting text. How far is only known in the next frame.
      if (wasPressed) requestAnimationFrame(() => place.restore());
      onRested();
    });
    const place = new ReadingPlace(scroller, blocks, rest, {
      dock,
      onSettled: isByMember => this.handleSettled(isByMember),
    });
    const drawing = new BlockDrawing(scroller, dock);
    this.scroller = scroller;
    this.rest = rest;
    this.place = place;
    this.drawing = drawing;
    if (!this.goToTarget()) place.restore();
    return () => {
      rest.dispose();
      place.dispose();
      drawing.dispose();
    };
  }

  /**
   * Returns the blocks to draw. Must be called before drawing, and `settle` right after it. While the member presses or
   * scrolls the list, the blocks may stay the same.
   */
  take(items: readonly Item[]): readonly RowBlock<Item>[] {
    if (this.mustWait(items)) return this.blocks;
    const blocks = this.cutter.cut(items);
    if (blocks === this.blocks) return blocks;
    this.place?.lookAround();
    this.blocks = blocks;
    this.rowCount = items.length;
    this.findNeeded();
    return blocks;
  }

  settle(): void {
    this.place?.restoreAfterChange();
    this.goToTarget();
  }

  /** Whether a block must be drawn at once. All others start as empty boxes. */
  isNeededAtOnce(blockId: number): boolean {
    return this.neededIds.has(blockId);
  }

  addEmptyBlock(id: number, element: Element, draw: () => void) {
    return this.drawing?.add(id, { element, draw });
  }

  watchBlock(element: Element) {
    return this.place?.watch(element);
  }

  /** Restores the scroll position. Must be called after a block has been drawn in place of an empty box. */
  restore(): void {
    this.place?.restore();
  }

  goToDock(): void {
    this.leaveStart();
    this.place?.goToDock();
  }

  /** Scrolls to a row. If it isn't loaded yet, the list waits for it. */
  goTo(row: HeldRow): void {
    this.leaveStart();
    this.target = row;
    this.goToTarget();
  }

  /** Changes the row to start at. Ignored once the member has scrolled. */
  changeStart(row: HeldRow | undefined): void {
    if (!this.isUntouched) return;
    this.target = row;
    this.goToTarget();
  }

  get heldRow(): HeldRow | undefined {
    return this.place?.row;
  }

  /**
   * Whether new rows have to wait because the member presses or scrolls the list. The result of the member's own
   * actions never waits: their messages, a cleared list, or older rows that they scrolled to.
   */
  private mustWait(items: readonly Item[]): boolean {
    const { rest } = this;
    if (!rest?.isPressed && !rest?.isScrolling) return false;
    const isShown = ({ uniqueKey }: Item) => this.cutter.findBlockId(uniqueKey) !== undefined;
    const added =
      this.options.dock === 'top'
        ? items.slice(0, items.findIndex(isShown))
        : items.slice(items.findLastIndex(isShown) + 1);
    if (!items.some(isShown) || added.some(({ isOwn }) => isOwn)) {
      rest.interrupt();
      return false;
    }
    return rest.isPressed || added.length > 0;
  }

  private leaveStart() {
    this.isUntouched = false;
    this.target = undefined;
  }

  private goToTarget(): boolean {
    const { place, target } = this;
    const ids = this.findIdsAround(target);
    if (!place || !target || ids.length === 0) return false;
    this.target = undefined;
    this.drawing?.draw(ids);
    place.goTo(target);
    return true;
  }

  /**
   * Determines the blocks that are visible first: those at the dock, and those around the row that the list scrolls to.
   */
  private findNeeded() {
    const atDock = this.options.dock === 'top' ? this.blocks.slice(0, 3) : this.blocks.slice(-3);
    this.neededIds = new Set([...atDock.map(({ id }) => id), ...this.findIdsAround(this.target)]);
  }

  private findIdsAround(row: HeldRow | undefined): number[] {
    const id = row && this.cutter.findBlockId(row.uniqueKey);
    const index = this.blocks.findIndex(block => block.id === id);
    return index < 0 ? [] : this.blocks.slice(Math.max(0, index - 1), index + 2).map(block => block.id);
  }

  private handleSettled(isByMember: boolean) {
    const { place, scroller, options } = this;
    if (!place || !scroller) return;
    if (isByMember) this.leaveStart();

    const { distanceToEnd } = place;
    const isAtEnd = distanceToEnd <= endNearness;
    if (isAtEnd !== this.isAtEnd) {
      this.isAtEnd = isAtEnd;
      options.onAtEndChanged(isAtEnd);
      if (isAtEnd) this.rest?.endScrolling();
    }
    const distanceToFarEnd = options.dock === 'top' ? distanceToEnd : scroller.scrollTop;
    if (this.farEnd.wantsMore(distanceToFarEnd, scroller.clientHeight, this.rowCount)) options.onFarEndReached();
  }
}
