import { useRef } from 'react';
import type { PressEvent } from '#ui/layout/press.ts';

/**
 * For what lies behind a dialog or a menu. The press must also have begun there: who selects a text and lets go
 * beyond the dialog's edge doesn't want to close it, nor does the finger that has opened the menu.
 */
export function usePressBeside(callback: (() => void) | undefined) {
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
