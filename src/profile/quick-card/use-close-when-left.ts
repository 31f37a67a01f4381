/*
 * Calls close once the mouse is neither on the card or row nor on a path between them, as
 * isPointerOnCardOrPath decides from the previous and the current point.
 */
import { type RefObject, useEffect, useRef } from 'react';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';
import { type Area, isPointerOnCardOrPath, type Point } from './pointer-path.ts';

interface CloseWhenLeftOptions {
  readonly card: RefObject<Element | null>;
  readonly row: Area;
  /** Keeps the card open, no matter where the mouse goes. Used while the card's menu is open. */
  readonly isHeld: boolean;
  readonly close: () => void;
}

export function useCloseWhenLeft({ card, row, isHeld, close }: CloseWhenLeftOptions): void {
  const previous = useRef<Point>(undefined);
  const checkPointer = useStableCallback((point: Point) => {
    // Measured at each move, because the card has no element until its data is loaded and may
    // change size later.
    const places = { row, card: card.current?.getBoundingClientRect() };
    if (!isHeld && !isPointerOnCardOrPath(places, previous.current, point)) close();
    previous.current = point;
  });

  useEffect(() => {
    const follow = ({ clientX, clientY }: PointerEvent) => checkPointer({ x: clientX, y: clientY });
    window.addEventListener('pointermove', follow);
    return () => window.removeEventListener('pointermove', follow);
  }, [checkPointer]);

  // Moves are recorded during a hold but don't close the card. When the hold ends, the last point
  // is checked at once, or a resting mouse would leave the card open.
  useEffect(() => {
    if (!isHeld && previous.current) checkPointer(previous.current);
  }, [isHeld, checkPointer]);
}
