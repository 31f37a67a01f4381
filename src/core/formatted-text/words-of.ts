import { FormattedText } from './formatted-text.ts';

/**
 * Returns only the words of a text that a member has typed. They are the same in the text that the service returns,
 * while smileys and mentions are formatted.
 */
export const wordsOf = (typed: string): string =>
  (typed.replace(/:[^\s:]+:/g, ' ').match(/[\p{L}\p{N}]+/gu) ?? []).join(' ');

/** Returns the words of a text from the service, to compare them with those of a typed text. */
export const wordsOfFormatted = (formattedText: string): string =>
  wordsOf(FormattedText.asText(FormattedText.read(formattedText), false));
