/** Returns the items in random order. */
export function shuffle<T>(items: readonly T[]): T[] {
  // The copy keeps the caller's array unchanged.
  const shuffled = [...items];
  // With three items, last runs 2, 1; place may equal last.
  for (let last = shuffled.length - 1; last > 0; last--) {
    const place = Math.floor(Math.random() * (last + 1));
    [shuffled[last], shuffled[place]] = [shuffled[place]!, shuffled[last]!];
  }
  return shuffled;
}
