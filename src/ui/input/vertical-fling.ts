/*
 * Compares the average speed between the start and the end of a touch with a minimum.
 */
import { type TouchEvent, useMemo, useRef } from 'react';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';

/** In px per ms. */
const MINIMUM_SPEED = 0.5;

/** Returns touch handlers that detect a quick swipe up or down. */
export function useVerticalFling(onFlingUp: () => void, onFlingDown: () => void) {
  const start = useRef({ y: 0, time: 0 });
  const end = useStableCallback((y: number, time: number) => {
    // Page coordinates grow downwards, so moving up is positive. From 300 to 200 px in 100 ms
    // gives 1, which is a fling up. Exactly 0.5 is none.
    const upwardSpeed = (start.current.y - y) / (time - start.current.time);
    if (upwardSpeed > MINIMUM_SPEED) onFlingUp();
    else if (upwardSpeed < -MINIMUM_SPEED) onFlingDown();
  });
  return useMemo(
    () => ({
      onTouchStart({ touches, timeStamp }: TouchEvent) {
        start.current = { y: touches[0]!.pageY, time: timeStamp };
      },
      // The lifted finger is no longer in `touches`.
      onTouchEnd: ({ changedTouches, timeStamp }: TouchEvent) => end(changedTouches[0]!.pageY, timeStamp),
    }),
    [end],
  );
}
