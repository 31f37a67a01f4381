import { type KeyboardEvent, type RefObject, useLayoutEffect, useState } from 'react';
import { isMemberTyping } from '#core/environment/press.ts';
import { isCoarsePointer } from '#core/native/pointer.ts';
import { isTextInput, opensKeyboard } from '#core/native/text-input.ts';

const focusable =
  'a[href], button:not(:disabled), input:not(:disabled), select:not(:disabled), textarea:not(:disabled), [contenteditable="true"], [tabindex]:not([tabindex="-1"])';

const textFields = 'input:is([type="text"], [type="password"], :not([type])), textarea, [contenteditable="true"]';

/** The elements that have had the focus before each open dialog, latest first. */
const openers = new WeakMap<Element, readonly Element[]>();

/**
 * The caret or selection in the text editors among them. Browsers may put the caret at the start when an editor is
 * focused again.
 */
const carets = new WeakMap<Element, Range>();

/**
 * Moves the focus into a dialog when it opens, keeps it there, and returns it afterwards. If the member is typing when
 * the dialog opens, the focus is on the dialog itself, not on a field or button. The dialog's element needs
 * `tabIndex={-1}` and the returned key handler.
 */
export function useDialogFocus(dialog: RefObject<HTMLElement | null>) {
  // Read during rendering, because a field in the dialog may take the focus before any effect runs.
  const [previous] = useState(findOpeners);

  useLayoutEffect(() => {
    const element = dialog.current;
    if (!element) return;
    openers.set(element, previous);
    if (isMemberTyping()) element.focus({ preventScroll: true });
    else if (!element.contains(document.activeElement)) {
      (findOnlyField(element) ?? element).focus({ preventScroll: true });
    }
    return () => {
      const current = document.activeElement;
      const isStillHere = !current || current === document.body || element.contains(current);
      const opener = previous.find(({ isConnected }) => isConnected);
      const covered = opener?.closest('[inert]'); // by a screen that was opened from this menu
      const target = covered ? covered.parentElement?.querySelector(':scope > section:not([inert])') : opener;
      if (!isStillHere || !(target instanceof HTMLElement) || opensKeyboard(target)) return;
      rememberCaret(target); // it has moved if an app in the dialog has written into the editor
      target.focus({ preventScroll: true });
      const caret = carets.get(target);
      if (!caret) return;
      const { startContainer, startOffset, endContainer, endOffset } = caret;
      getSelection()?.setBaseAndExtent(startContainer, startOffset, endContainer, endOffset);
    };
  }, [dialog, previous]);

  return (event: KeyboardEvent<HTMLElement>) => {
    const element = dialog.current;
    if (event.key !== 'Tab' || !element?.contains(event.target as Node)) return;
    const stops = Array.from(element.querySelectorAll<HTMLElement>(focusable)).filter(isShown);
    const [edge, next] = event.shiftKey ? [stops[0], stops.at(-1)] : [stops.at(-1), stops[0]];
    const focused = document.activeElement; // read only now, because a list may just have moved the focus to its edge
    const leaves = focused === edge || (event.shiftKey && focused === element) || stops.length === 0;
    if (!leaves) return;
    event.preventDefault();
    next?.focus();
  };
}

/**
 * Returns the focused element. If it belongs to another dialog or menu, which often closes at the same time, those from
 * before it follow.
 */
function findOpeners(): readonly Element[] {
  const focused = document.activeElement;
  if (!focused) return [];
  rememberCaret(focused);
  for (let around: Element | null = focused; around; around = around.parentElement) {
    const earlier = openers.get(around);
    if (earlier) return [focused, ...earlier];
  }
  return [focused];
}

function rememberCaret(focused: Element): void {
  const selection = getSelection();
  if (!selection || !isTextInput(focused) || !focused.contains(selection.focusNode)) return;
  carets.set(focused, selection.getRangeAt(0).cloneRange());
}

/**
 * Returns the dialog's text field if there is exactly one. Undefined on phones, where the keyboard would cover the
 * dialog's text.
 */
function findOnlyField(dialog: HTMLElement): HTMLElement | undefined {
  const [field, ...others] = dialog.querySelectorAll<HTMLElement>(textFields);
  return others.length > 0 || isCoarsePointer() ? undefined : field;
}

const isShown = (element: HTMLElement) => element.getClientRects().length > 0;
