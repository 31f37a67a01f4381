/** The offsets of a swiped row, in px; positive ones are to the right. */

export const swipeActionWidth = 92;
const fullSwipeThreshold = 0.8;

export interface SwipeSides {
  readonly hasLeft: boolean;
  /** How many actions stand at the right end. */
  readonly rightCount: 0 | 1 | 2;
}

export function limitSwipe(offset: number, rowWidth: number, { hasLeft, rightCount }: SwipeSides): number {
  return Math.max(rightCount ? -rowWidth : 0, Math.min(hasLeft ? rowWidth : 0, offset));
}

/** Where a released row comes to rest: closed, open, or right across, which runs the outer action. */
export function restAfterSwipe(offset: number, rowWidth: number, { rightCount }: SwipeSides): number {
  const actionsWidth = offset < 0 ? rightCount * swipeActionWidth : swipeActionWidth;
  const distance = Math.abs(offset);
  if (distance < actionsWidth) return 0;
  return Math.sign(offset) * (distance < fullSwipeThreshold * rowWidth ? actionsWidth : rowWidth);
}

/** The secondary action's width: on the way to a full swipe the primary one pushes over it. */
export function secondaryActionWidth(offset: number): number {
  const pushStart = 2.5 * swipeActionWidth;
  const pushed = Math.abs(offset) - pushStart;
  return Math.max(0, swipeActionWidth - Math.max(0, pushed));
}
