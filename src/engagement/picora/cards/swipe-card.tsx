import { type ReactNode, type Ref, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { SwipeDetector } from '#ui/gestures/swipe-detector.tsx';
import { Flex } from '#ui/layout/box.tsx';
import { CardMotion } from './card-motion.ts';
import './cards.css';
import { RoundIconButton, VoteButtonSize } from './round-icon-button.tsx';
import type { SwipeSide } from './swipe-motion.ts';

export interface SwipeCardHandle {
  /** Until the card is out of sight. */
  flyOut(side: SwipeSide): Promise<void>;
  /** Brings it back from wherever it is. */
  reset(): void;
}

interface SwipeCardProps {
  /** Counts from the top card, which is 0 and alone follows the finger. */
  position: number;
  ref?: Ref<SwipeCardHandle>;
  onSwipe: (side: SwipeSide) => void;
  children: ReactNode;
}

const toSide = (dx: number): SwipeSide => (dx > 0 ? 'right' : 'left');

export function SwipeCard({ position, ref, onSwipe, children }: SwipeCardProps) {
  const card = useRef<HTMLDivElement>(null);
  const motion = useRef<CardMotion>(undefined);
  const [side, setSide] = useState<SwipeSide>();

  useLayoutEffect(() => {
    motion.current = new CardMotion(card.current!, position);
    motion.current.rest();
  }, [position]);

  const reset = () => {
    setSide(undefined);
    motion.current?.rest();
  };
  useImperativeHandle(ref, () => ({
    reset,
    flyOut: async next => {
      setSide(next);
      await motion.current?.flyOut(next);
    },
  }));

  return (
    <div ref={card} className="PicoraSwipeCard" inert={position > 0}>
      <SwipeDetector
        disabled={position > 0}
        onSwipeStep={(dx, dy) => {
          setSide(toSide(dx));
          motion.current?.follow(dx, dy);
        }}
        onSwipeSuccess={({ distanceX }) => onSwipe(toSide(distanceX))}
        onSwipeCancelled={reset}
      >
        {children}
      </SwipeDetector>
      {side && (
        <Flex position="absolute" insetX={0} top={0} bottom={65} placeItems="center" pointerEvents="none">
          <RoundIconButton kind={side === 'right' ? 'like' : 'dislike'} size={VoteButtonSize.large} active />
        </Flex>
      )}
    </div>
  );
}
