import { useRef } from 'react';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { isCoarsePointer } from '#core/native/pointer.ts';
import { smoothScroll } from '#ui/transitions/animate.ts';

/** How long an on-screen keyboard takes to open, in ms. */
const KEYBOARD_MS = 400;

/** Scrolls a focused field back into view once the on-screen keyboard has opened and covers half of a phone. */
export function useRevealOnFocus(block: 'start' | 'center') {
  const innerRef = useRef<HTMLDivElement>(null);
  const onFocus = () => {
    disposableTimeout(KEYBOARD_MS, () =>
      innerRef.current?.scrollIntoView({ behavior: smoothScroll(), block: isCoarsePointer() ? block : 'nearest' }),
    );
  };
  return { innerRef, onFocus };
}
