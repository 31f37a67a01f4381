/*
 * Supplies German and English texts for the announcement that the game opens soon. Both languages
 * use the same keys.
 */
import { createFormatProvider } from '#core/i18n/message-format-provider.ts';

export const picoraTexts = createFormatProvider({
  de: {
    'picora.opens-soon.title': 'Hier knistert es bald',
    'picora.opens-soon.description': 'Ja, nein, vielleicht ein Match: Wer dich jetzt schon mag, bleibt dir erhalten.',
  },
  en: {
    'picora.opens-soon.title': 'Sparks will fly here soon',
    'picora.opens-soon.description': 'Yes, no, maybe a match: whoever likes you already will still be there.',
  },
});
