let last = 0;

/** Returns the current time for a new overlay, in ms. Never runs back, so that the newest overlay is always on top. */
export function readOverlayClock(): number {
  last = Math.max(Date.now(), last + 1);
  return last;
}
