import { type RefObject, useEffect, useRef } from 'react';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';
import { type Area, isStillWithCard, type Point } from './pointer-way.ts';

interface CloseWhenLeftOptions {
  readonly card: RefObject<Element | null>;
  readonly row: Area;
  /** Keeps the card open wherever the mouse goes, while a menu of the card is open beside it. */
  readonly isHeld: boolean;
  readonly close: () => void;
}

export function useCloseWhenLeft({ card, row, isHeld, close }: CloseWhenLeftOptions): void {
  const previous = useRef<Point>(undefined);
  const look = useStableCallback((point: Point) => {
    const places = { row, card: card.current?.getBoundingClientRect() };
    if (!isHeld && !isStillWithCard(places, previous.current, point)) close();
    previous.current = point;
  });

  useEffect(() => {
    const follow = ({ clientX, clientY }: PointerEvent) => look({ x: clientX, y: clientY });
    window.addEventListener('pointermove', follow);
    return () => window.removeEventListener('pointermove', follow);
  }, [look]);

  useEffect(() => {
    if (!isHeld && previous.current) look(previous.current);
  }, [isHeld, look]);
}
