import { type ReactNode, type TouchEvent, useRef } from 'react';
import { isSwipe } from './is-swipe.ts';
import { clickByTapAfterFlick } from './tap-after-flick.ts';

interface SwipeDetectorProps {
  disabled?: boolean;
  /** Called for every movement with the distance since the touch began. */
  onSwipeStep?: (dx: number, dy: number) => void;
  onSwipeSuccess?: (swipe: { distanceX: number; startX: number }) => void;
  onSwipeCancelled?: () => void;
  /** The lowest speed that counts as a swipe, in px per ms. */
  swipeVelocityThreshold?: number;
  children: ReactNode;
}

/** Reports horizontal swipes by finger over its children. It doesn't move anything itself. */
export function SwipeDetector(props: SwipeDetectorProps) {
  const { disabled, onSwipeStep, onSwipeSuccess, onSwipeCancelled, swipeVelocityThreshold, children } = props;
  const start = useRef({ x: 0, y: 0, time: 0 });

  const handlers = !disabled && {
    onTouchStart: ({ touches, timeStamp }: TouchEvent) => {
      if (touches.length > 1) return;
      const { clientX, clientY } = touches[0]!;
      start.current = { x: clientX, y: clientY, time: timeStamp };
    },
    onTouchMove: ({ touches }: TouchEvent) => {
      const { clientX, clientY } = touches[0]!;
      onSwipeStep?.(clientX - start.current.x, clientY - start.current.y);
    },
    onTouchEnd: ({ touches, changedTouches, timeStamp }: TouchEvent) => {
      if (touches.length > 0) return;
      const { x, time } = start.current;
      const distanceX = changedTouches[0]!.clientX - x;
      if (!isSwipe(distanceX, timeStamp - time, swipeVelocityThreshold)) return onSwipeCancelled?.();
      clickByTapAfterFlick();
      onSwipeSuccess?.({ distanceX, startX: x });
    },
    onTouchCancel: onSwipeCancelled,
  };
  return (
    <div className="Mur-FlexCol flex-1" style={{ touchAction: 'pan-y' }} draggable={false} {...handlers}>
      {children}
    </div>
  );
}
