const DAY_MS = 24 * 60 * 60 * 1000;

/** Returns the number of days until a time in ms, rounded up. 0 for the past and for missing values. */
export function daysUntil(timestamp: number | string | null | undefined): number {
  const days = Math.ceil((Number(timestamp) - Date.now()) / DAY_MS);
  return timestamp && days > 0 ? days : 0;
}
