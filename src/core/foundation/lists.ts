export function lastOrUndefined<T>(list: readonly T[]): T | undefined {
  return list[list.length - 1];
}

/** The first item of each key, in the order in which the keys appear. */
export function uniqueBy<T>(items: Iterable<T>, keyOf: (item: T) => unknown): T[] {
  const seen = new Set<unknown>();
  const unique: T[] = [];
  for (const item of items) {
    const key = keyOf(item);
    if (seen.has(key)) continue;
    seen.add(key);
    unique.push(item);
  }
  return unique;
}

/** What can be read of a list that the service has told. A broken record is missing, and takes none of the others with it. */
export const onlyRecords = <TRecord>(records: readonly TRecord[]): readonly TRecord[] =>
  Array.isArray(records) ? records.filter(record => record instanceof Object) : [];
