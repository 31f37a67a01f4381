export interface ValueRange {
  readonly min: number;
  readonly max: number;
}
export type SliderValue = number | ValueRange;

/** "BOTH" stands for the only handle of a slider with a single value. */
export type HandleType = 'BOTH' | 'MIN' | 'MAX';

/** Returns how far a handle may move: to the end of the slider, or to the other handle. */
export function findHandleBounds(handle: HandleType, value: SliderValue, bounds: ValueRange): ValueRange {
  if (typeof value === 'number') return bounds;
  return handle === 'MIN' ? { min: bounds.min, max: value.max } : { min: value.min, max: bounds.max };
}

export function readHandle(handle: HandleType, value: SliderValue): number {
  if (typeof value === 'number') return value;
  return handle === 'MIN' ? value.min : value.max;
}

/**
 * Moves one handle as close to the target as allowed and returns the slider's new value. Undefined if nothing changes.
 */
export function moveHandle(handle: HandleType, target: number, value: SliderValue, bounds: ValueRange) {
  const { min, max } = findHandleBounds(handle, value, bounds);
  const moved = Math.min(Math.max(target, min), max);
  if (moved === readHandle(handle, value)) return undefined;
  if (typeof value === 'number') return moved;
  return handle === 'MIN' ? { min: moved, max: value.max } : { min: value.min, max: moved };
}
