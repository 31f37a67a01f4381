/** Offsets of a swiped row are in px. Positive ones are to the right. */

export const swipeActionWidth = 92;
const fullSwipeThreshold = 0.8;

export interface SwipeSides {
  readonly hasLeft: boolean;
  /** Number of actions at the right end. */
  readonly rightCount: 0 | 1 | 2;
}

export function limitSwipe(offset: number, rowWidth: number, { hasLeft, rightCount }: SwipeSides): number {
  return Math.max(rightCount ? -rowWidth : 0, Math.min(hasLeft ? rowWidth : 0, offset));
}

/**
 * Returns the offset at which a released row rests: closed, open, or moved by its whole width, which runs the outer
 * action.
 */
export function restAfterSwipe(offset: number, rowWidth: number, { rightCount }: SwipeSides): number {
  const actionsWidth = offset < 0 ? rightCount * swipeActionWidth : swipeActionWidth;
  const distance = Math.abs(offset);
  if (distance < actionsWidth) return 0;
  return Math.sign(offset) * (distance < fullSwipeThreshold * rowWidth ? actionsWidth : rowWidth);
}

/** Returns the visible width of the secondary action. Towards a full swipe, the primary action slides over it. */
export function secondaryActionWidth(offset: number): number {
  const pushStart = 2.5 * swipeActionWidth;
  const pushed = Math.abs(offset) - pushStart;
  return Math.max(0, swipeActionWidth - Math.max(0, pushed));
}
