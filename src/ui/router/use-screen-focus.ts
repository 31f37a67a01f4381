import { type FocusEvent, type RefObject, useLayoutEffect, useRef } from 'react';
import { opensKeyboard } from '#core/native/text-input.ts';

/**
 * Moves the focus along with the screens of a column: into the one that covers the focused one, and back to where it
 * was when that one leaves. A focus elsewhere on the page stays there.
 */
export function useScreenFocus(screen: RefObject<HTMLElement | null>, isOnTop: boolean) {
  const lastFocused = useRef<HTMLElement>(null);

  useLayoutEffect(() => {
    const element = screen.current;
    const focused = document.activeElement;
    if (!isOnTop || !element || element.contains(focused) || !element.parentElement?.contains(focused)) return;

    const target = lastFocused.current;
    (target?.isConnected && !opensKeyboard(target) ? target : element).focus({ preventScroll: true });
  }, [isOnTop, screen]);

  return (event: FocusEvent<HTMLElement>) => {
    if (screen.current?.contains(event.target)) lastFocused.current = event.target;
  };
}
