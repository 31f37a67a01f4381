import { flushSync } from 'react-dom';
import { animate } from '#ui/transitions/animate.ts';

/** The height of a row including its separator, in px. */
export const rowHeight = 61;

/** In px: how close to the list's edge dragging starts to scroll, and the largest scroll step per frame. */
const edge = 70;
const fastestScroll = 12;

/** Drags a row to another position. Only transforms change until the row is dropped. */
export class RowDrag {
  private readonly rows: readonly HTMLElement[];
  private readonly from: number;
  private readonly scroller: Element;
  private readonly startScrollTop: number;
  private target: number;
  private offset = 0;
  private frame: number;

  constructor(
    private readonly row: HTMLElement,
    private pointerY: number,
  ) {
    this.rows = [...(row.parentElement?.children ?? [])] as HTMLElement[];
    this.from = this.rows.indexOf(row);
    this.target = this.from;
    this.scroller = findScroller(row);
    this.startScrollTop = this.scroller.scrollTop;
    row.classList.add('isDragged');
    this.frame = requestAnimationFrame(this.scrollAlong);
  }

  move(offset: number, pointerY: number): void {
    this.offset = offset;
    this.pointerY = pointerY;
    this.place();
  }

  /** Ends the drag. Calls `onDropped` with the row at the new position, unless the position hasn't changed. */
  end(onDropped: (target: Element) => void): void {
    cancelAnimationFrame(this.frame);
    const { row, rows } = this;
    const droppedAt = row.getBoundingClientRect().top;
    const target = rows[this.target];
    row.classList.remove('isDragged');
    for (const each of rows) {
      each.style.transition = 'none'; // the rows are already at their new positions
      each.style.transform = '';
    }
    if (target && target !== row) flushSync(() => onDropped(target));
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
  }

  private place(): void {
    const { from, row, rows } = this;
    const distance = this.offset + this.scroller.scrollTop - this.startScrollTop;
    const y = Math.min(Math.max(distance, -from * rowHeight), (rows.length - 1 - from) * rowHeight);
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
