import { type ReactNode, type Ref, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { SwipeDetector } from '#ui/gestures/swipe-detector.tsx';
import { Flex } from '#ui/layout/box.tsx';
import { CardMotion } from './card-motion.ts';
import './cards.css';
import { RoundIconButton, VoteButtonSize } from './round-icon-button.tsx';
import type { SwipeSide } from './swipe-motion.ts';

export interface SwipeCardHandle {
  /** Resolves when the card is out of sight. */
  flyOut(side: SwipeSide): Promise<void>;
  /** Moves the card back to its place in the stack. */
  reset(): void;
}

interface SwipeCardProps {
  /** 0 for the top card. */
  position: number;
  /** Lets the card follow the finger. */
  canBeSwiped: boolean;
  ref: Ref<SwipeCardHandle>;
  onSwipe: (side: SwipeSide) => void;
  children: ReactNode;
}

const toSide = (dx: number): SwipeSide => (dx > 0 ? 'right' : 'left');

export function SwipeCard({ position, canBeSwiped, ref, onSwipe, children }: SwipeCardProps) {
  const card = useRef<HTMLDivElement>(null);
  const motion = useRef<CardMotion>(undefined);
  const lastStep = useRef({ dx: 0, dy: 0 });
  const [side, setSide] = useState<SwipeSide>();

  useLayoutEffect(() => {
    motion.current ??= new CardMotion(card.current!);
    motion.current.setPosition(position);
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
    <div ref={card} className="PicoraSwipeCard" inert={!canBeSwiped}>
      <SwipeDetector
        disabled={!canBeSwiped}
        onSwipeStep={(dx, dy) => {
          lastStep.current = { dx, dy };
          setSide(toSide(dx));
          motion.current?.follow(dx, dy);
        }}
        onSwipeSuccess={() => {
          const { dx, dy } = lastStep.current;
          // A swipe up or down also moves slightly sideways, but isn't a vote.
          if (Math.abs(dx) > Math.abs(dy)) onSwipe(toSide(dx));
          else reset();
        }}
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
