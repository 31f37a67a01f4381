import { useRef } from 'react';
import { useDragGesture } from '#ui/gestures/drag-gesture.ts';

const MOTION_MS = 200;
/** The part of its width that a card has to be pulled aside to go. A quick one, in px per ms, goes sooner. */
const THRESHOLD = 0.3;
const QUICK = 0.5;

/** Lets a finger throw a card out to either side: spread the result on it. */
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
      const isFar = Math.abs(offset) > THRESHOLD * card.offsetWidth;
      const isThrown = speed > QUICK && lastDirection === side;
      if (isCancel || !(isFar || isThrown)) return move(0, MOTION_MS);
      card.inert = true;
      move(side * innerWidth, MOTION_MS);
      setTimeout(onGone, MOTION_MS); // a page in the background ends no transition
    },
  });
  return { ...drag, innerRef };
}
