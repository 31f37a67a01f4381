import { type FocusEvent, type RefObject, useLayoutEffect, useRef } from 'react';
import { isTextInput, opensKeyboard } from '#core/native/text-input.ts';

/**
 * Moves the focus along with the screens of a column: into the one that covers the focused one, and back to where it
 * was when that one leaves. A screen opened by key from the column beside it takes the focus, too. Elsewhere on the page
 * the focus stays.
 */
export function useScreenFocus(screen: RefObject<HTMLElement | null>, isOnTop: boolean) {
  const lastFocused = useRef<HTMLElement>(null);

  useLayoutEffect(() => {
    const element = screen.current;
    const focused = document.activeElement;
    const column = element?.parentElement;
    if (!isOnTop || !element || element.contains(focused)) return;
    if (!column?.contains(focused) && !(column?.parentElement?.contains(focused) && isUsedByKey(focused))) return;

    const target = lastFocused.current;
    (target?.isConnected && !opensKeyboard(target) ? target : element).focus({ preventScroll: true });
  }, [isOnTop, screen]);

  return (event: FocusEvent<HTMLElement>) => {
    if (screen.current?.contains(event.target)) lastFocused.current = event.target;
  };
}

/** Browsers show the focus of what was reached by key, and of every text field. */
const isUsedByKey = (element: Element | null) => element?.matches(':focus-visible') && !isTextInput(element);
