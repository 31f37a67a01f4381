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

/** Returns the readable records of a list from the service. Broken ones are left out. */
export const onlyRecords = <TRecord>(records: readonly TRecord[]): readonly TRecord[] =>
  Array.isArray(records) ? records.filter(record => record instanceof Object) : [];
