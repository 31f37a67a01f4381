import { flushSync } from 'react-dom';
import { animate } from '#ui/transitions/animate.ts';

/** The height of a row including its separator, in px. */
export const rowHeight = 61;

/** In px: how close to the list's edge dragging starts to scroll, and the largest scroll step per frame. */
const edge = 70;
const fastestScroll = 12;

/**
 * Drags a row to another position. Only transforms change until the row is dropped. While the pointer is more than a
 * row's height above or below the list, the row lies in its old position.
 */
export class RowDrag {
  private readonly rows: readonly HTMLElement[];
  private readonly from: number;
  private readonly scroller: Element;
  private readonly startScrollTop: number;
  /** The upper edge of the list in the window. */
  private readonly startTop: number;
  private target: number;
  private offset = 0;
  private frame: number;

  constructor(
    private readonly row: HTMLElement,
    private pointerY: number,
    private readonly onEscape: () => void,
  ) {
    this.rows = [...(row.parentElement?.children ?? [])] as HTMLElement[];
    this.from = this.rows.indexOf(row);
    this.target = this.from;
    this.scroller = findScroller(row);
    this.startScrollTop = this.scroller.scrollTop;
    this.startTop = row.getBoundingClientRect().top - this.from * rowHeight;
    row.classList.add('isDragged');
    this.frame = requestAnimationFrame(this.scrollAlong);
    window.addEventListener('keydown', this.handleKey, true);
  }

  move(offset: number, pointerY: number): void {
    this.offset = offset;
    this.pointerY = pointerY;
    this.place();
  }

  /** Ends the drag. Calls `onEnd` with the new position, or with undefined if the row goes back. */
  end(isCancelled: boolean, onEnd: (position: number | undefined) => void): void {
    this.dispose();
    const { row, rows } = this;
    const droppedAt = row.getBoundingClientRect().top;
    const position = isCancelled || this.target === this.from ? undefined : this.target;
    row.classList.remove('isDragged');
    for (const each of rows) {
      each.style.transition = 'none'; // the rows are already at their new positions
      each.style.transform = '';
    }
    flushSync(() => onEnd(position));
    const distance = droppedAt - row.getBoundingClientRect().top;
    animate(row, [{ transform: `translateY(${distance}px)` }, { transform: 'none' }], {
      duration: 150,
      easing: 'ease-out',
    });
    requestAnimationFrame(() => {
      for (const each of rows) each.style.transition = '';
    });
  }

  dispose(): void {
    cancelAnimationFrame(this.frame);
    window.removeEventListener('keydown', this.handleKey, true);
  }

  /** Runs before all other listeners, so that Escape doesn't close the settings as well. */
  private readonly handleKey = (event: KeyboardEvent): void => {
    if (event.key !== 'Escape') return;
    event.stopPropagation();
    this.onEscape();
  };

  private get scrolled(): number {
    return this.scroller.scrollTop - this.startScrollTop;
  }

  private get isOutside(): boolean {
    const depth = this.pointerY - this.startTop + this.scrolled;
    return depth < -rowHeight || depth > (this.rows.length + 1) * rowHeight;
  }

  private place(): void {
    const { from, row, rows } = this;
    const distance = this.offset + this.scrolled;
    const y = this.isOutside
      ? 0
      : Math.min(Math.max(distance, -from * rowHeight), (rows.length - 1 - from) * rowHeight);
    row.style.transform = `translateY(${y}px)`;
    const target = from + Math.round(y / rowHeight);
    if (target === this.target) return;
    this.target = target;
    for (const [index, other] of rows.entries()) {
      if (index === from) continue;
      const step = index > from && index <= target ? -1 : index < from && index >= target ? 1 : 0;
      other.style.transform = step === 0 ? '' : `translateY(${step * rowHeight}px)`;
    }
  }

  private readonly scrollAlong = (): void => {
    this.frame = requestAnimationFrame(this.scrollAlong);
    const { top, bottom } = this.scroller.getBoundingClientRect();
    const beyond = Math.max(0, this.pointerY - (bottom - edge)) - Math.max(0, top + edge - this.pointerY);
    if (beyond === 0) return;
    this.scroller.scrollTop += fastestScroll * Math.min(Math.max(beyond / edge, -1), 1);
    this.place();
  };
}

function findScroller(row: Element): Element {
  for (let box = row.parentElement; box; box = box.parentElement) {
    if (box.scrollHeight > box.clientHeight && /auto|scroll/.test(getComputedStyle(box).overflowY)) return box;
  }
  return document.documentElement;
}
