/**
 * Applies the member's changes (from `before` to `after`) to a list that another device has changed to `remote`. The
 * order is the member's if they have moved an entry. Entries that the member hasn't changed must be the same objects in
 * `before` and `after`.
 */
export function mergeLists<TEntry>(
  before: readonly TEntry[],
  after: readonly TEntry[],
  remote: readonly TEntry[],
  idOf: (entry: TEntry) => unknown = entry => entry,
): readonly TEntry[] {
  const idsOf = (entries: readonly TEntry[]) => entries.map(idOf);
  const [idsBefore, idsAfter, idsRemote] = [idsOf(before), idsOf(after), idsOf(remote)];
  const isGone = (id: unknown) => idsBefore.includes(id) && !idsAfter.includes(id);
  const touched = new Map(after.filter(entry => !before.includes(entry)).map(entry => [idOf(entry), entry]));

  const merged = [
    ...remote.filter(entry => !isGone(idOf(entry))).map(entry => touched.get(idOf(entry)) ?? entry),
    ...after.filter(entry => !idsBefore.includes(idOf(entry)) && !idsRemote.includes(idOf(entry))),
  ];
  const isReordered = idsBefore.filter(id => idsAfter.includes(id)).some((id, place) => id !== idsAfter[place]);
  const placeOf = (entry: TEntry) => (idsAfter.includes(idOf(entry)) ? idsAfter.indexOf(idOf(entry)) : merged.length);
  return isReordered ? merged.toSorted((a, b) => placeOf(a) - placeOf(b)) : merged;
}
