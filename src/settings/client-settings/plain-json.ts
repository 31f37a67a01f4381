import type { Serializer } from '#core/storage/serializers.ts';

/**
 * Returns a serializer that stores every value as JSON, including strings. `read` receives undefined if there is no
 * entry or if it can't be parsed.
 */
export function plainJson<TValue>(
  read: (stored: unknown) => TValue,
  write: (value: TValue) => unknown = value => value,
): Serializer<TValue> {
  return {
    serialize: value => (value === null || value === undefined ? undefined : JSON.stringify(write(value))),
    deserialize: text => read(text === undefined ? undefined : tryParse(text)),
  };
}

function tryParse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}
