type PlainRecord = Record<string, unknown>;

const isRecord = (value: unknown): value is PlainRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Any part of a record, including parts of nested records. */
type Patch<T> = T extends readonly unknown[] ? T : T extends object ? { readonly [K in keyof T]?: Patch<T[K]> } : T;

interface MergeOptions {
  /** Whether null replaces the existing value. By default, null is ignored like undefined. */
  readonly takesNull?: boolean;
}

/** Returns a copy of `base` with the values of `patch`. Lists are replaced as a whole. */
export function deepMerge<T extends object>(
  base: T,
  patch: Patch<NoInfer<T>>,
  { takesNull = false }: MergeOptions = {},
): T {
  const isIgnored = (value: unknown) => value === undefined || (value === null && !takesNull);
  const merged: PlainRecord = { ...(base as PlainRecord) };
  for (const [key, value] of Object.entries(patch)) {
    const current = merged[key];
    if (isRecord(current) && isRecord(value)) merged[key] = deepMerge(current, value, { takesNull });
    else if (!isIgnored(value) || !Object.hasOwn(base, key)) merged[key] = value;
  }
  return merged as T;
}
