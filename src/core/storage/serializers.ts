/** Turns a value into the text that is stored, and back. Nothing stands for an entry that isn't there. */
export interface Serializer<TValue> {
  serialize(value: TValue | undefined): string | undefined;
  deserialize(text: string | undefined): TValue;
}

export const identitySerializer: Serializer<string | undefined> = {
  serialize: text => text,
  deserialize: text => text,
};

/** Keeps only "yes": false removes the entry. */
export const booleanSerializer: Serializer<boolean | undefined> = {
  serialize: value => (value ? '1' : undefined),
  deserialize: text => (text === undefined ? undefined : text === '1'),
};

/** Texts are stored as they are, so one that reads like JSON comes back as its value. */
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
