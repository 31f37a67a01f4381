/*
 * Supplies the German and English wording, under the same ids in both languages, for an app that
 * can't be opened yet.
 */
import { createFormatProvider } from '#core/i18n/message-format-provider.ts';

export const appsTexts = createFormatProvider({
  de: {
    'apps.opens-soon.text': 'Da bist du schneller als wir!',
    'apps.opens-soon.subtext': 'Diese App öffnet bald hier im Chat.',
  },
  en: {
    'apps.opens-soon.text': 'You are quicker than we are!',
    'apps.opens-soon.subtext': 'This app will soon open right here.',
  },
});
