/** Converts a value to the stored text and back. Undefined means that there is no entry. */
export interface Serializer<TValue> {
  serialize(value: TValue | undefined): string | undefined;
  deserialize(text: string | undefined): TValue;
}

export const identitySerializer: Serializer<string | undefined> = {
  serialize: text => text,
  deserialize: text => text,
};

/** Stores true as "1". False removes the entry. */
export const booleanSerializer: Serializer<boolean | undefined> = {
  serialize: value => (value ? '1' : undefined),
  deserialize: text => (text === undefined ? undefined : text === '1'),
};

/** Stores strings unchanged and everything else as JSON. A string that is valid JSON is therefore read as its value. */
export function jsonSerializer<TValue>(defaultValue: TValue): Serializer<TValue> {
  return {
    serialize: value => (typeof value === 'string' ? value : JSON.stringify(value ?? undefined)),
    deserialize: text => (text === undefined ? defaultValue : (parseOrKeep(text) as TValue)),
  };
}

function parseOrKeep(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
