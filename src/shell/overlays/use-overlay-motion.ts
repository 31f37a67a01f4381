import { type RefObject, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { isCoarsePointer } from '#core/native/pointer.ts';
import { type DragStart, useDragGesture } from '#ui/gestures/drag-gesture.ts';
import { getSafeAreaTopInset } from '#ui/layout/measure.tsx';
import { titleBarHeight } from '#ui/router/title-bar.tsx';
import { OverlayMotion, overlayMotions } from './overlay-motion.ts';

/** How far the finger has to go to close an overlay, in px. */
const CLOSING_DISTANCE = 92;

interface OverlayMotionOptions {
  readonly hide: boolean;
  readonly isStackedLayout: boolean;
  readonly onHidden: () => void;
}

/** Moves the layer in when it appears, and out and back as `hide` says. */
export function useOverlayMotion(layer: RefObject<HTMLElement | null>, options: OverlayMotionOptions) {
  const { hide, isStackedLayout, onHidden } = options;
  const motion = useRef<OverlayMotion>(null);
  const wasShown = useRef(false);
  const handleHidden = useEffectEvent(onHidden);

  useLayoutEffect(() => {
    const current = new OverlayMotion(layer.current!, overlayMotions[isStackedLayout ? 'slide' : 'fade']);
    motion.current = current;
    return current.dispose;
  }, [layer, isStackedLayout]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another kind of motion has to finish what the last one began
  useLayoutEffect(() => {
    if (hide) motion.current?.leave(handleHidden);
    else if (wasShown.current) motion.current?.comeBack();
    else motion.current?.enter();
    wasShown.current = true;
  }, [hide, isStackedLayout]);

  return motion;
}

interface SwipeDownOptions {
  readonly isEnabled: boolean;
  /** Whether the overlay follows from wherever the finger is, not only from the title. */
  readonly startsAnywhere: boolean;
  readonly onSwipedOut: () => void;
}

/** Lets a finger pull the layer down and away. Gives the properties of the element that is pulled. */
export function useSwipeDown(motion: RefObject<OverlayMotion | null>, options: SwipeDownOptions) {
  const { isEnabled, startsAnywhere, onSwipedOut } = options;
  return useDragGesture({
    direction: 'vertical',
    enabled: isEnabled && isCoarsePointer(),
    canStartDrag: start => startsAnywhere || isAtHandle(start, motion.current?.offset ?? 0),
    onStart: () => motion.current?.grab(),
    onMove: ({ offset }) => motion.current?.drag(offset),
    onFinish: ({ dy, offset, speed, isCancel }) => {
      if (isCancel || dy <= CLOSING_DISTANCE) motion.current?.springBack();
      else motion.current?.throwOut(offset, speed, onSwipedOut);
    },
  });
}

/** The title moves along with the layer, which may still be on its way. */
const isAtHandle = ({ target, sy }: DragStart, layerOffset: number) =>
  sy < layerOffset + getSafeAreaTopInset() + titleBarHeight ||
  target.closest('[class*="transition-view-target"]') !== null;
