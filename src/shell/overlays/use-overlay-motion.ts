import { type RefObject, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { isCoarsePointer } from '#core/native/pointer.ts';
import { type DragStart, useDragGesture } from '#ui/gestures/drag-gesture.ts';
import { getSafeAreaTopInset } from '#ui/layout/measure.tsx';
import { titleBarHeight } from '#ui/router/title-bar.tsx';
import { OverlayMotion, overlayMotions } from './overlay-motion.ts';

/** How far an overlay has to be dragged to close it, in px. */
const CLOSING_DISTANCE = 92;

interface OverlayMotionOptions {
  readonly hide: boolean;
  readonly isStackedLayout: boolean;
  readonly onHidden: () => void;
}

/** Animates a layer in when it appears, and out or back in when `hide` changes. */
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

  // biome-ignore lint/correctness/useExhaustiveDependencies: if the kind of motion changes, the new one has to continue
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
  /** Whether a drag can start anywhere in the overlay instead of only at its title. */
  readonly startsAnywhere: boolean;
  readonly onSwipedOut: () => void;
}

/** Lets the member drag a layer down to close it. Returns the props for the element to drag. */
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

/** Whether the touch is on the title bar, which moves with the layer. */
const isAtHandle = ({ target, sy }: DragStart, layerOffset: number) =>
  sy < layerOffset + getSafeAreaTopInset() + titleBarHeight ||
  target.closest('[class*="transition-view-target"]') !== null;
