import { useLayoutEffect, useRef } from 'react';
import { opensKeyboard } from '#core/native/text-input.ts';

/** Gives the focus back to what has opened a view when the view closes with the focus in it. */
export function useFocusReturn(isActive: boolean) {
  const frame = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const { activeElement: opener } = document;
    const element = frame.current;
    if (!isActive || !(opener instanceof HTMLElement)) return;
    return () => {
      if (element?.contains(document.activeElement) && !opensKeyboard(opener)) opener.focus({ preventScroll: true });
    };
  }, [isActive]);
  return frame;
}
