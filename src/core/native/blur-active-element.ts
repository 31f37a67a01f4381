/** Takes the focus away, which also closes a browser's on-screen keyboard. */
export function blurActiveElement(): void {
  const element = document.activeElement;
  if (element instanceof HTMLElement) element.blur();
}
