import { createRef } from 'react';
import { limitSwipe, restAfterSwipe, type SwipeSides, secondaryActionWidth, swipeActionWidth } from './swipe-rules.ts';

/** Must match the duration of the row's transition in the style sheet, in ms. */
const settleMs = 200;

/** Moves the parts of a swipeable row. It writes transforms directly, so nothing is rendered again. */
export class SwipeMotion {
  readonly row = createRef<HTMLDivElement>();
  /** The content together with the actions at its ends. */
  readonly track = createRef<HTMLDivElement>();
  readonly leftArea = createRef<HTMLDivElement>();
  readonly leftAction = createRef<HTMLDivElement>();
  readonly rightArea = createRef<HTMLDivElement>();
  readonly primaryAction = createRef<HTMLDivElement>();

  sides: SwipeSides = { hasLeft: false, rightCount: 0 };
  rowWidth = 0;
  private offset = 0;
  private dragFrom = 0;
  private settling: ReturnType<typeof setTimeout> | undefined;

  get isOpen(): boolean {
    return this.offset !== 0;
  }

  /** Starts a drag from the row's current position, even during an animation. */
  startDrag(): void {
    this.rowWidth = this.row.current?.offsetWidth ?? 0;
    this.dragFrom = this.settling && this.track.current ? readOffset(this.track.current) : this.offset;
    this.stopSettling();
  }

  drag(distance: number): void {
    this.place(limitSwipe(this.dragFrom + distance, this.rowWidth, this.sides));
  }

  /** Returns the offset at which the released row should rest. A whole row width means that an action runs. */
  findRest(): number {
    return restAfterSwipe(this.offset, this.rowWidth, this.sides);
  }

  settle(offset: number, onSettled?: () => void): void {
    this.stopSettling();
    this.row.current?.classList.add('settling');
    this.moveTrack(offset);
    // While the row slides back, the action that has run stays visible.
    if (offset !== 0) this.moveActions(offset);
    this.settling = setTimeout(() => {
      this.stopSettling();
      this.place(offset);
      onSettled?.();
    }, settleMs);
  }

  /** Slides the row out to one side. The secondary action then fills the row instead of the primary one. */
  slideOut(side: -1 | 1, isSecondary: boolean, onSettled: () => void): void {
    this.rowWidth = this.row.current?.offsetWidth ?? 0;
    this.settle(side * this.rowWidth, onSettled);
    if (isSecondary) move(this.primaryAction.current, this.rowWidth);
  }

  private stopSettling(): void {
    clearTimeout(this.settling);
    this.settling = undefined;
    this.row.current?.classList.remove('settling');
  }

  private place(offset: number): void {
    this.moveTrack(offset);
    this.moveActions(offset);
    show(this.leftArea.current, offset > 0);
    show(this.rightArea.current, offset < 0);
  }

  private moveTrack(offset: number): void {
    this.offset = offset;
    move(this.track.current, offset);
  }

  private moveActions(offset: number): void {
    move(this.leftAction.current, Math.max(0, swipeActionWidth - offset));
    move(this.primaryAction.current, this.sides.rightCount === 2 ? secondaryActionWidth(offset) : 0);
  }
}

const readOffset = (element: HTMLElement) => new DOMMatrix(getComputedStyle(element).transform).m41;

function move(element: HTMLElement | null, x: number) {
  if (element) element.style.transform = `translateX(${x}px)`;
}

function show(element: HTMLElement | null, isShown: boolean) {
  if (element) element.style.visibility = isShown ? 'visible' : 'hidden';
}
