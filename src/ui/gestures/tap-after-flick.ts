import { textInputs } from '#core/native/text-input.ts';

/** How long the browser may treat a flick as still scrolling, in ms. */
const flickTime = 3000;
const maxTapTime = 500;
const maxTapMovement = 10;

/**
 * Turns the next tap after a quick flick into a click. Chromium thinks that this tap stops the scrolling, even where
 * nothing scrolls, and sends no click for it.
 */
export function clickByTapAfterFlick(): void {
  const flickedAt = performance.now();
  const handleStart = (start: TouchEvent) => {
    if (start.timeStamp - flickedAt > flickTime) return;
    const handleEnd = (end: TouchEvent) => isTap(start, end) && clickInstead(end);
    addEventListener('touchend', handleEnd, { capture: true, passive: false, once: true });
  };
  addEventListener('touchstart', handleStart, { capture: true, passive: true, once: true });
}

function isTap(start: TouchEvent, end: TouchEvent): boolean {
  const [from, to] = [start.changedTouches[0]!, end.changedTouches[0]!];
  const movement = Math.hypot(to.clientX - from.clientX, to.clientY - from.clientY);
  return end.timeStamp - start.timeStamp < maxTapTime && movement < maxTapMovement;
}

/** Like a real tap, it also focuses a text field. */
function clickInstead(event: TouchEvent): void {
  const { target, clientX, clientY } = event.changedTouches[0]!;
  event.preventDefault();
  (target as Element).closest<HTMLElement>(textInputs)?.focus();
  target.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true, clientX, clientY }));
}
