/** Whoever clicks everything twice means the question they saw, not the one that has taken its place. */
export function ignoreSecondClick(event: MouseEvent) {
  if (event.detail < 2) return;
  event.preventDefault();
  event.stopPropagation();
}
