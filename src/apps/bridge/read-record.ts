type PlainRecord = Readonly<Record<string, unknown>>;

/** For what pages and stored texts hold: nothing of it is taken for what it claims to be. */
export function asRecord(value: unknown): PlainRecord | undefined {
  return typeof value === 'object' && value !== null && !Array.isArray(value) ? (value as PlainRecord) : undefined;
}

export const asText = (value: unknown): string | undefined => (typeof value === 'string' ? value : undefined);

/** The record that a JSON text describes, if it does. */
export function parseRecord(text: unknown): PlainRecord | undefined {
  if (typeof text !== 'string') return undefined;
  try {
    return asRecord(JSON.parse(text));
  } catch {
    return undefined;
  }
}
