import { type FocusEvent, type RefObject, useLayoutEffect, useRef } from 'react';
import { isFocusedByKey, opensKeyboard } from '#core/native/text-input.ts';

/**
 * Moves the focus with the screens of a column: into a screen that covers the focused one, and back to its last
 * position when that screen closes. A screen opened by keyboard from the other column also takes the focus, and so does
 * the first screen of a view that waits for it with the focus. If the focus is elsewhere on the page, it stays there.
 */
export function useScreenFocus(screen: RefObject<HTMLElement | null>, isOnTop: boolean) {
  const lastFocused = useRef<HTMLElement>(null);

  useLayoutEffect(() => {
    const element = screen.current;
    const focused = document.activeElement;
    const column = element?.parentElement;
    if (!isOnTop || !element || element.contains(focused)) return;
    const isInColumn = column?.contains(focused);
    const isInOtherColumn = column?.closest('.Mur-SplitView')?.contains(focused) && isFocusedByKey(focused);
    const isWaiting = focused !== document.body && focused?.contains(element);
    if (!isInColumn && !isInOtherColumn && !isWaiting) return;

    const target = lastFocused.current;
    (target?.isConnected && !opensKeyboard(target) ? target : element).focus({ preventScroll: true });
  }, [isOnTop, screen]);

  return (event: FocusEvent<HTMLElement>) => {
    if (screen.current?.contains(event.target)) lastFocused.current = event.target;
  };
}
