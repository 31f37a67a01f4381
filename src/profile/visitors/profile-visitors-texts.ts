/*
 * Provides German and English messages for the title bar and for a notice that the visitors list
 * opens soon. Both languages hold the same three keys, so a new key belongs in both.
 */
import { createFormatProvider } from '#core/i18n/message-format-provider.ts';

export const profileVisitorsTexts = createFormatProvider({
  de: {
    'profileVisitors.titlebar.title': 'Besucher',
    'profileVisitors.opens-soon.title': 'Neugierig, wer dich mag?',
    'profileVisitors.opens-soon.description':
      'Wir schreiben schon mit, wer dein Profil besucht. Die ganze Liste siehst du bald hier.',
  },
  en: {
    'profileVisitors.titlebar.title': 'Visitors',
    'profileVisitors.opens-soon.title': 'Curious who likes you?',
    'profileVisitors.opens-soon.description':
      'We already keep track of who visits your profile. Soon you will see the whole list here.',
  },
});
