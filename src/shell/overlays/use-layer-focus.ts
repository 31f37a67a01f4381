import { type RefObject, useEffect, useState } from 'react';
import type { KeyboardService } from '#core/keyboard/keyboard-service.ts';
import { isCoarsePointer } from '#core/native/pointer.ts';
import { isTextInput, opensKeyboard } from '#core/native/text-input.ts';

/**
 * Moves the focus into a layer when it appears, without opening a phone's keyboard, and returns it when the layer
 * closes. Members who are typing in another layer keep the focus. The layer's element needs `tabIndex={-1}`.
 */
export function useLayerFocus(layer: RefObject<HTMLElement | null>, keyboard: KeyboardService, hide: boolean): void {
  // Read during rendering, because an element in the layer may take the focus before any effect runs.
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
    const timer = setTimeout(settle); // checked again for inputs that take the focus when they appear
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
