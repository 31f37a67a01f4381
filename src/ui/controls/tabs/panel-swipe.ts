const swipeThreshold = 50;
const settleMaxMs = 200;

const clamp = (value: number, min: number, max: number) => Math.max(min, Math.min(max, value));

/** Nothing can be pulled in from beyond the first and last panel. */
export function limitPanelDrag(offset: number, index: number, panelCount: number): number {
  return clamp(offset, index < panelCount - 1 ? -Infinity : 0, index > 0 ? Infinity : 0);
}

/** The last movement decides, so whoever turns round before letting go gets where the finger was going. */
export function findPanelAfterSwipe(index: number, panelCount: number, offset: number, lastDirection: number): number {
  return Math.abs(offset) > swipeThreshold ? clamp(index - lastDirection, 0, panelCount - 1) : index;
}

/** The panel goes on at the finger's speed, but never slowly. `speed` is in px per ms. */
export function findSettleMs(changesPanel: boolean, offset: number, rowWidth: number, speed: number): number {
  const distance = Math.abs(rowWidth - Math.abs(offset));
  return changesPanel ? Math.min(distance / speed || 0, settleMaxMs) : settleMaxMs;
}
