import { declareMessage, type MessageDescriptor } from './message-descriptor.ts';

interface Text {
  readonly id: string;
  readonly de: string;
  readonly en: string;
}

/** The translations of all loaded texts, by language and id. */
const words = { de: new Map<string, string>(), en: new Map<string, string>() };

/** Declares texts in both languages. They are available as soon as the file that declares them is loaded. */
export function defineTexts<TName extends string>(
  texts: Readonly<Record<TName, Text>>,
): Readonly<Record<TName, MessageDescriptor>> {
  const descriptors = Object.entries<Text>(texts).map(([name, { id, de, en }]) => {
    words.de.set(id, de);
    words.en.set(id, en);
    return [name, declareMessage({ id, defaultFormat: en })];
  });
  return Object.fromEntries(descriptors);
}

/** Whether both strings are translations of the same text. */
export function areSameText(a: string, b: string): boolean {
  const isTranslation = (de: string, en: string) =>
    [...words.de].some(([id, german]) => german === de && words.en.get(id) === en);
  return a === b || isTranslation(a, b) || isTranslation(b, a);
}

/** Returns the translation of a text. Languages other than German get the English one. */
export function definedText(id: string, language: string): string | undefined {
  return words[language === 'de' ? 'de' : 'en'].get(id);
}
