import { declareMessage, type MessageDescriptor } from './message-descriptor.ts';

interface Text {
  readonly id: string;
  readonly de: string;
  readonly en: string;
}

/** The words of every text whose file is loaded, by language and id. */
const words = { de: new Map<string, string>(), en: new Map<string, string>() };

/** Declares texts beside the screen that shows them: whoever has the name of a text has its words, in both languages. */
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

/** Whether both are the words of one text, in whatever language. */
export function areSameText(a: string, b: string): boolean {
  const isTranslation = (de: string, en: string) =>
    [...words.de].some(([id, german]) => german === de && words.en.get(id) === en);
  return a === b || isTranslation(a, b) || isTranslation(b, a);
}

/** Members whose language we don't speak read English. */
export function definedText(id: string, language: string): string | undefined {
  return words[language === 'de' ? 'de' : 'en'].get(id);
}
