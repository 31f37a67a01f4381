let pending: ReturnType<typeof setTimeout> | undefined;

/** Puts the cursor into a field after a while, unless somebody is already typing beside it. */
export function focusSoon(field: HTMLInputElement, delay: number): () => void {
  const timer = setTimeout(() => {
    const alreadyTyping = field.form?.contains(document.activeElement);
    if (!alreadyTyping) field.focus();
  }, delay);
  pending = timer;
  return () => clearTimeout(timer);
}

/** For whoever puts another question in the field's place: the old one would take the cursor back. */
export const forgetFocus = () => clearTimeout(pending);
