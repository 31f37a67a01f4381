export interface ValueRange {
  readonly min: number;
  readonly max: number;
}
export type SliderValue = number | ValueRange;

/** "BOTH" is the only handle of a slider with one value. */
export type HandleType = 'BOTH' | 'MIN' | 'MAX';

/** How far a handle may go: to the slider's end, or to the other handle. */
export function findHandleBounds(handle: HandleType, value: SliderValue, bounds: ValueRange): ValueRange {
  if (typeof value === 'number') return bounds;
  return handle === 'MIN' ? { min: bounds.min, max: value.max } : { min: value.min, max: bounds.max };
}

export function readHandle(handle: HandleType, value: SliderValue): number {
  if (typeof value === 'number') return value;
  return handle === 'MIN' ? value.min : value.max;
}

/** The slider's value with one handle as near to the target as it may go. Nothing when it already stands there. */
export function moveHandle(handle: HandleType, target: number, value: SliderValue, bounds: ValueRange) {
  const { min, max } = findHandleBounds(handle, value, bounds);
  const moved = Math.min(Math.max(target, min), max);
  if (moved === readHandle(handle, value)) return undefined;
  if (typeof value === 'number') return moved;
  return handle === 'MIN' ? { min: moved, max: value.max } : { min: value.min, max: moved };
}
