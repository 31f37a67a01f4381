import { type FocusEvent, type RefObject, useLayoutEffect, useRef } from 'react';
import { isFocusedByKey, opensKeyboard } from '#core/native/text-input.ts';
import type { HistoryEntry } from './history-plugin.ts';

/**
 * Moves the focus with the screens of a column: into a screen that covers the focused one, and back to its last
 * position when that screen closes. A new screen, or one that now shows another entry, also takes the focus
 * - from the other column, if the member has opened the screen by keyboard
 * - from the frame of its view, which holds the focus until the first screen is loaded
 * - in a layer whose focused element has been removed
 *
 * If the focus is elsewhere on the page, it stays there.
 */
export function useScreenFocus(screen: RefObject<HTMLElement | null>, isOnTop: boolean, entry: HistoryEntry) {
  const lastFocused = useRef<{ entry: HistoryEntry; target: HTMLElement }>(null);

  useLayoutEffect(() => {
    const element = screen.current;
    const focused = document.activeElement;
    const column = element?.parentElement;
    if (!isOnTop || !element || element.contains(focused)) return;
    const isInColumn = column?.contains(focused);
    const isInOtherColumn = column?.closest('.Mur-SplitView')?.contains(focused) && isFocusedByKey(focused);
    const isWaiting = focused !== document.body && focused?.contains(element);
    const isLost = focused === document.body && Boolean(column?.closest('[tabindex="-1"]'));
    if (!isInColumn && !isInOtherColumn && !isWaiting && !isLost) return;

    const target = lastFocused.current?.entry === entry ? lastFocused.current.target : undefined;
    (target?.isConnected && !opensKeyboard(target) ? target : element).focus({ preventScroll: true });
  }, [isOnTop, entry, screen]);

  return ({ target }: FocusEvent<HTMLElement>) => {
    const hasGivenUpFocus = target !== document.activeElement; // like a field that can't be edited
    if (screen.current?.contains(target) && !hasGivenUpFocus) lastFocused.current = { entry, target };
  };
}
