export function lastOrUndefined<T>(list: readonly T[]): T | undefined {
  return list[list.length - 1];
}

/** Returns the first item for each key, in the original order. */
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

/** Returns the valid records of a list from the service and leaves out broken ones. */
export const onlyRecords = <TRecord>(records: readonly TRecord[]): readonly TRecord[] =>
  Array.isArray(records) ? records.filter(record => record instanceof Object) : [];
