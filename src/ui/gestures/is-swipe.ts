/** Whether a movement was long and fast enough to count as a swipe. Distances are in px, times in ms. */
export function isSwipe(distance: number, duration: number, minSpeed = 0.1, minDistance = 10): boolean {
  return Math.abs(distance) >= minDistance && Math.abs(distance / duration) >= minSpeed;
}
