import { type RefObject, useEffect, useState } from 'react';
import type { KeyboardService } from '#core/keyboard/keyboard-service.ts';
import { isCoarsePointer } from '#core/native/pointer.ts';
import { isTextInput, opensKeyboard } from '#core/native/text-input.ts';

/**
 * A layer takes the focus as it appears, without a keyboard, and gives it back when it has left. Whoever types in
 * another layer isn't disturbed. The layer's element needs `tabIndex={-1}`.
 */
export function useLayerFocus(layer: RefObject<HTMLElement | null>, keyboard: KeyboardService, hide: boolean): void {
  // Read while rendering, for what is in the layer may take the focus before any effect runs.
  const [opener] = useState(() => document.activeElement);

  useEffect(() => {
    const element = layer.current;
    if (!element) return;
    const settle = () => {
      const { activeElement } = document;
      if (element.contains(activeElement) && (hide || isTextInput(activeElement))) keyboard.dismissKeyboard();
      if (!hide && isFocusFree()) element.focus({ preventScroll: true });
    };
    if (!hide && !element.contains(document.activeElement)) keyboard.dismissKeyboard();
    settle();
    const timer = setTimeout(settle); // once more for an input that takes the focus as it appears
    return () => clearTimeout(timer);
  }, [layer, keyboard, hide]);

  useEffect(() => {
    const input = keyboard.focusable;
    return () => {
      if (!isFocusFree()) return;
      if (input && !isCoarsePointer()) input.focus();
      else if (opener instanceof HTMLElement && !opensKeyboard(opener)) opener.focus({ preventScroll: true });
    };
  }, [keyboard, opener]);
}

const isFocusFree = () => !document.activeElement || document.activeElement === document.body;
