type PlainRecord = Readonly<Record<string, unknown>>;

/** Returns the value if it is a plain object. For data from pages and from storage, whose fields are all unchecked. */
export function asRecord(value: unknown): PlainRecord | undefined {
  return typeof value === 'object' && value !== null && !Array.isArray(value) ? (value as PlainRecord) : undefined;
}

export const asText = (value: unknown): string | undefined => (typeof value === 'string' ? value : undefined);

/** Parses a JSON text. Returns undefined unless it contains an object. */
export function parseRecord(text: unknown): PlainRecord | undefined {
  if (typeof text !== 'string') return undefined;
  try {
    return asRecord(JSON.parse(text));
  } catch {
    return undefined;
  }
}
