import { useRef } from 'react';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { isCoarsePointer } from '#core/native/pointer.ts';

/** By then the on-screen keyboard stands. */
const KEYBOARD_MS = 400;

/** A keyboard that comes up covers half of a phone: the field that it belongs to is brought back into sight. */
export function useRevealOnFocus(block: 'start' | 'center') {
  const innerRef = useRef<HTMLDivElement>(null);
  const onFocus = () => {
    disposableTimeout(KEYBOARD_MS, () =>
      innerRef.current?.scrollIntoView({ behavior: 'smooth', block: isCoarsePointer() ? block : 'nearest' }),
    );
  };
  return { innerRef, onFocus };
}
