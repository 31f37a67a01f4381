/** Whether a movement was far and fast enough to mean something: distances in px, times in ms. */
export function isSwipe(distance: number, duration: number, minSpeed = 0.1, minDistance = 10): boolean {
  return Math.abs(distance) >= minDistance && Math.abs(distance / duration) >= minSpeed;
}
