type PlainRecord = Record<string, unknown>;

const isRecord = (value: unknown): value is PlainRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** A part of an answer, to any depth. */
export type Patch<T> = T extends readonly unknown[]
  ? T
  : T extends object
    ? { readonly [K in keyof T]?: Patch<T[K]> }
    : T;

/** The answer with the patch laid over it. Lists and empty values replace what was there; neither argument changes. */
export function mergeQueryData<T>(base: T, patch: Patch<T>): T {
  if (!isRecord(base) || !isRecord(patch)) return base;
  const merged: PlainRecord = { ...base };
  for (const [key, value] of Object.entries(patch)) {
    merged[key] = isRecord(value) && isRecord(merged[key]) ? mergeQueryData(merged[key], value) : value;
  }
  return merged as T;
}
