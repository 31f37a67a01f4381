import { useRef } from 'react';
import { useDragGesture } from '#ui/gestures/drag-gesture.ts';

const MOTION_MS = 200;
/**
 * The share of its width that a card has to be moved to be dismissed. From a speed of `MIN_SPEED` px per ms, less is
 * enough.
 */
const MIN_SHARE = 0.3;
const MIN_SPEED = 0.5;

/** Lets the member swipe a card away to either side. Spread the result on the card. */
export function useSwipeOut(onGone: () => void) {
  const innerRef = useRef<HTMLDivElement>(null);
  const move = (x: number, duration = 0) => {
    const { style } = innerRef.current!;
    style.transition = `transform ${duration}ms ease-out`;
    style.transform = `translateX(${x}px)`;
  };
  const drag = useDragGesture({
    direction: 'horizontal',
    onMove: ({ offset }) => move(offset),
    onFinish: ({ offset, speed, lastDirection, isCancel }) => {
      const card = innerRef.current!;
      const side = Math.sign(offset);
      const isFar = Math.abs(offset) > MIN_SHARE * card.offsetWidth;
      const isFlicked = speed > MIN_SPEED && lastDirection === side;
      if (isCancel || !(isFar || isFlicked)) return move(0, MOTION_MS);
      card.inert = true;
      move(side * innerWidth, MOTION_MS);
      setTimeout(onGone, MOTION_MS); // a timer, because transitions don't end while the page is in the background
    },
  });
  return { ...drag, innerRef };
}
