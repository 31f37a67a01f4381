import { createFormatProvider } from '#core/i18n/message-format-provider.ts';
import { germanTexts } from './de.ts';
import { englishTexts } from './en.ts';

/** Come with the first screen of the settings. */
export const screenTexts = createFormatProvider({ de: germanTexts, en: englishTexts });
