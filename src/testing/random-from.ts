/**
 * Returns a generator of random whole numbers from 0 up to, but not including, a limit. The same seed always leads to
 * the same numbers.
 */
export function randomFrom(seed: number): (limit: number) => number {
  let state = seed * 2_654_435_761;
  return limit => {
    state = (Math.imul(state ^ (state >>> 15), 2_246_822_519) + 0x9e3779b9) | 0;
    return ((state ^ (state >>> 13)) >>> 0) % Math.max(1, limit);
  };
}
