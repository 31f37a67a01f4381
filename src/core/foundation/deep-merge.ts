type PlainRecord = Record<string, unknown>;

const isRecord = (value: unknown): value is PlainRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** A new record with the override laid over the base. Missing and null values leave the base's; lists replace lists. */
export function deepMerge<T extends object>(base: T, override: object): T {
  const merged: PlainRecord = { ...(base as PlainRecord) };
  for (const [key, value] of Object.entries(override)) {
    if (!Object.hasOwn(base, key)) merged[key] = value;
    else if (value !== undefined && value !== null) {
      const below = merged[key];
      merged[key] = isRecord(below) && isRecord(value) ? deepMerge(below, value) : value;
    }
  }
  return merged as T;
}
