import { useRef } from 'react';
import type { PressEvent } from '#ui/layout/press.ts';

/**
 * Returns press handlers for the area behind a dialog or menu. Only calls `callback` if the press also began there. So
 * it ignores members who select text and let go outside the dialog, and the long press that has just opened the menu.
 */
export function usePressOutside(callback: (() => void) | undefined) {
  const start = useRef<EventTarget>(null);
  return {
    onPointerDown: ({ originalEvent }: PressEvent) => {
      start.current = originalEvent.target;
    },
    onPress: (event: PressEvent) => {
      event.stopPropagation();
      if (event.originalEvent.target === start.current) callback?.();
    },
  };
}
