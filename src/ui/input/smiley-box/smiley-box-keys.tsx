import { type RefObject, useEffect } from 'react';
import type { RichTextEditorHandle } from '#ui/input/rich-text-editor-handle.ts';
import { useEscape } from '#ui/overlays/escape-key.ts';

interface SmileyBoxKeysProps {
  box: RefObject<HTMLElement | null>;
  editor: RichTextEditorHandle;
  onEscape: () => void;
}

/**
 * Keyboard control for an open smiley box. The box is at the end of the page, but Tab moves from the field to its first
 * smiley, and Shift+Tab moves back.
 */
export function SmileyBoxKeys({ box, editor, onEscape }: SmileyBoxKeysProps) {
  useEscape(onEscape);
  useEffect(() => {
    const step = (event: KeyboardEvent) => {
      if (event.key !== 'Tab' || event.defaultPrevented) return;
      const firstSmiley = box.current?.querySelector<HTMLElement>('.SmileyCell[tabindex="0"]');
      if (event.shiftKey ? document.activeElement !== firstSmiley : !editor.hasFocus) return;
      if (!firstSmiley) return;
      event.preventDefault();
      (event.shiftKey ? editor : firstSmiley).focus();
    };
    addEventListener('keydown', step);
    return () => removeEventListener('keydown', step);
  }, [box, editor]);
  return null;
}
