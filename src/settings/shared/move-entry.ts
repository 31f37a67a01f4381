/** Moves an entry to the position of another one. The entries between them shift by one. */
export function moveEntry<TEntry>(
  entries: readonly TEntry[],
  idOf: (entry: TEntry) => string,
  id: string,
  targetId: string,
): readonly TEntry[] {
  const from = entries.findIndex(entry => idOf(entry) === id);
  const to = entries.findIndex(entry => idOf(entry) === targetId);
  const moved = entries[from];
  return moved === undefined || to < 0 ? entries : entries.toSpliced(from, 1).toSpliced(to, 0, moved);
}
