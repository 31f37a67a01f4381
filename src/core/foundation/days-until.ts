const DAY_MS = 24 * 60 * 60 * 1000;

/** Whole days until a time in milliseconds, a begun day counting as one; 0 for the past and for no time at all. */
export function daysUntil(timestamp: number | string | null | undefined): number {
  const days = Math.ceil((Number(timestamp) - Date.now()) / DAY_MS);
  return timestamp && days > 0 ? days : 0;
}
