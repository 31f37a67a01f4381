import { useLayoutEffect, useRef } from 'react';
import { opensKeyboard } from '#core/native/text-input.ts';

/**
 * When a view closes while it has the focus, returns the focus to the element that had it before the view was opened.
 */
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
