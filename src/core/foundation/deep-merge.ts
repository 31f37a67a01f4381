type PlainRecord = Record<string, unknown>;

const isRecord = (value: unknown): value is PlainRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** A part of a record, to any depth. */
export type Patch<T> = T extends readonly unknown[]
  ? T
  : T extends object
    ? { readonly [K in keyof T]?: Patch<T[K]> }
    : T;

interface MergeOptions {
  /** Whether null replaces what was there. Otherwise it leaves the base's value, as a missing one does. */
  readonly takesNull?: boolean;
}

/** Returns a new record with the patch laid over the base. Lists replace lists; neither argument changes. */
export function deepMerge<T extends object>(
  base: T,
  patch: Patch<NoInfer<T>>,
  { takesNull = false }: MergeOptions = {},
): T {
  const merged: PlainRecord = { ...(base as PlainRecord) };
  for (const [key, value] of Object.entries(patch)) {
    const below = merged[key];
    if (isRecord(below) && isRecord(value)) merged[key] = deepMerge(below, value, { takesNull });
    else if (!Object.hasOwn(base, key) || (value !== undefined && (value !== null || takesNull))) merged[key] = value;
  }
  return merged as T;
}
