import { type RefObject, useEffect } from 'react';
import type { RichTextEditorHandle } from '#ui/input/rich-text-editor-handle.ts';
import { useEscape } from '#ui/overlays/escape-key.ts';

interface SmileyBoxKeysProps {
  box: RefObject<HTMLElement | null>;
  editor: RichTextEditorHandle;
  onEscape: () => void;
}

const smileys = '.SmileyCell[tabindex="0"]';

/**
 * Keyboard control for an open smiley box. The box is at the end of the page, but Tab moves from the field to the smiley
 * that was visited last, or else to the first one. Shift+Tab moves back.
 */
export function SmileyBoxKeys({ box, editor, onEscape }: SmileyBoxKeysProps) {
  useEscape(onEscape);
  useEffect(() => {
    let visited: HTMLElement | undefined;
    const findSmiley = (element: Element | null) => {
      const smiley = element?.closest<HTMLElement>(smileys);
      return smiley && box.current?.contains(smiley) ? smiley : undefined;
    };
    const remember = ({ target }: FocusEvent) => {
      visited = findSmiley(target as Element) ?? visited;
    };
    const step = (event: KeyboardEvent) => {
      if (event.key !== 'Tab' || event.defaultPrevented) return;
      const next = event.shiftKey
        ? findSmiley(document.activeElement) && editor
        : editor.hasFocus && (visited?.isConnected ? visited : box.current?.querySelector<HTMLElement>(smileys));
      if (!next) return;
      event.preventDefault();
      next.focus();
    };
    addEventListener('focusin', remember);
    addEventListener('keydown', step);
    return () => {
      removeEventListener('focusin', remember);
      removeEventListener('keydown', step);
    };
  }, [box, editor]);
  return null;
}
