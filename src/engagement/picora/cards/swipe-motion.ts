export type SwipeSide = 'left' | 'right';

/** In px: here a dragged card has turned and faded as far as it does, and so far it flies out. */
const SWIPE_DISTANCE = 300;
const MAX_ROTATION = 25;

/** How a card lies when the finger has come so far. */
export function draggedCardStyle(dx: number, dy: number) {
  const share = Math.min(1, dx / SWIPE_DISTANCE);
  return {
    transform: `rotateZ(${share * MAX_ROTATION}deg) translateX(${dx}px) translateY(${dy}px)`,
    opacity: Math.max(0, 1 - Math.abs(share)),
  };
}

export function flownOutCardStyle(side: SwipeSide) {
  const sign = side === 'right' ? 1 : -1;
  return { transform: `translateX(${sign * SWIPE_DISTANCE}px) rotateZ(${sign * MAX_ROTATION}deg)`, opacity: 0 };
}

/** Counts from the top card, which is 0. */
export const restingOpacity = (position: number) => (position > 1 ? 0.44 : 1);
