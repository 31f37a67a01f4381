import { type RefObject, useRef } from 'react';
import { isCoarsePointer } from '#core/native/pointer.ts';
import { useDragGesture } from '#ui/gestures/drag-gesture.ts';
import { animate } from '#ui/transitions/animate.ts';
import './quote-swipe.css';

/** The distance by which a row has to be pulled, in px. */
const THRESHOLD = 60;
/** The share of the finger's movement by which the row moves. */
const ELASTICITY = 0.5;
/** The row stays at this distance (in px) for a moment, to confirm the swipe. */
const BOUNCE = THRESHOLD / 2 + 20;
const BOUNCE_MS = 600;

/** Attributes that mark the row of a message which can be quoted by a swipe. */
export const quotableRow = (messageId: string) => ({ 'data-quotable': messageId });

const findRow = (target: Element) => target.closest<HTMLElement>('[data-quotable]');

/**
 * Lets members quote a message by pulling it to the right. Spread the result onto the element around all rows, because
 * one gesture serves them all. The icon appears behind the pulled row.
 */
export function useQuoteSwipe(icon: RefObject<HTMLElement | null>, onQuote: (messageId: string) => void) {
  const pulled = useRef<HTMLElement | null>(null);

  const place = (x: number) => {
    const progress = Math.min(Math.max(x / THRESHOLD, 0), 1);
    pulled.current!.style.transform = `translateX(${x * ELASTICITY}px)`;
    Object.assign(icon.current!.style, {
      opacity: String(progress),
      transform: `translateX(${Math.min(progress * 100 - 20, 0)}px)`,
    });
  };

  return useDragGesture({
    direction: 'horizontal',
    enabled: isCoarsePointer(),
    canStartDrag: ({ dx, target }) => dx > 0 && findRow(target) !== null,
    onStart({ target }) {
      pulled.current = findRow(target)!;
      const { top, height } = pulled.current.getBoundingClientRect();
      const { parentElement, style } = icon.current!;
      style.top = `${top + height / 2 - parentElement!.getBoundingClientRect().top}px`;
    },
    onMove: ({ dx }) => place(Math.max(0, dx)),
    onFinish({ dx, isCancel }) {
      const row = pulled.current!;
      const { transform } = row.style;
      const isQuoted = !isCancel && dx > THRESHOLD;
      place(0);
      row.style.transform = '';
      const aside = { transform: `translateX(${BOUNCE}px)`, easing: 'ease-in-out' };
      const frames = isQuoted
        ? [
            { transform, easing: 'ease-in-out' },
            { ...aside, offset: 1 / 3 },
            { ...aside, offset: 2 / 3 },
            { transform: 'none' },
          ]
        : [{ transform, easing: 'ease-in-out' }, { transform: 'none' }];
      animate(row, frames, { duration: isQuoted ? BOUNCE_MS : BOUNCE_MS / 3 });
      if (isQuoted) onQuote(row.dataset.quotable!);
    },
  });
}
