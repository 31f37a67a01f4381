let pending: ReturnType<typeof setTimeout> | undefined;

/**
 * Focuses a field after a delay, unless the visitor is already typing in the same form. Returns a function that cancels
 * it.
 */
export function focusSoon(field: HTMLInputElement, delay: number): () => void {
  const timer = setTimeout(() => {
    const alreadyTyping = field.form?.contains(document.activeElement);
    if (!alreadyTyping) field.focus();
  }, delay);
  pending = timer;
  return () => clearTimeout(timer);
}

/**
 * Cancels the pending focus. Needed when another question replaces the field, which would otherwise take the focus
 * back.
 */
export const forgetFocus = () => clearTimeout(pending);
