import { type RefObject, useLayoutEffect } from 'react';

/**
 * Keeps the focus in an element when the focused part of it gives way to another one, such as the dashboard to the
 * channel that was chosen there. The element needs `tabIndex={-1}`.
 */
export function useKeptFocus(frame: RefObject<HTMLElement | null>) {
  const focused = document.activeElement; // read during rendering, because the part is gone when effects run

  useLayoutEffect(() => {
    const element = frame.current;
    const isKept = focused?.isConnected && !focused.closest('[inert]') && focused !== element;
    const isElsewhere = document.activeElement !== document.body && !element?.contains(document.activeElement);
    if (!element || isKept || isElsewhere) return;
    const part = element.querySelector<HTMLElement>(':is(section, [role="region"])[tabindex]:not([inert], [inert] *)');
    (part ?? element).focus({ preventScroll: true });
  });
}
