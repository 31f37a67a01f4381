const swipeThreshold = 50;
const settleMaxMs = 200;

const clamp = (value: number, min: number, max: number) => Math.max(min, Math.min(max, value));

/** Limits a drag, so that the first and the last panel can't be pulled away from the edge. */
export function limitPanelDrag(offset: number, index: number, panelCount: number): number {
  return clamp(offset, index < panelCount - 1 ? -Infinity : 0, index > 0 ? Infinity : 0);
}

/**
 * Returns the panel to show after the finger has travelled `dx` px: the neighbour that was pulled into view, unless the
 * drag was short.
 */
export function findPanelAfterSwipe(index: number, panelCount: number, dx: number): number {
  return Math.abs(dx) > swipeThreshold ? clamp(index - Math.sign(dx), 0, panelCount - 1) : index;
}

/**
 * Returns how long the panel takes to settle. It continues at the finger's speed (px per ms), within a maximum time.
 */
export function findSettleMs(changesPanel: boolean, offset: number, rowWidth: number, speed: number): number {
  const distance = Math.abs(rowWidth - Math.abs(offset));
  return changesPanel ? Math.min(distance / speed || 0, settleMaxMs) : settleMaxMs;
}
