/** Removes the focus, which also closes the on-screen keyboard. */
export function blurActiveElement(): void {
  const element = document.activeElement;
  if (element instanceof HTMLElement) element.blur();
}
