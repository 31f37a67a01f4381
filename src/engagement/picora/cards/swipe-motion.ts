export type SwipeSide = 'left' | 'right';

/** In px. A card dragged this far is fully turned and faded; a card that flies out moves by the same distance. */
const SWIPE_DISTANCE = 300;
const MAX_ROTATION = 25;

/** Returns the style of a card dragged by this distance, in px. */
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

/** The top card has position 0. */
export const restingOpacity = (position: number) => (position > 1 ? 0.44 : 1);
