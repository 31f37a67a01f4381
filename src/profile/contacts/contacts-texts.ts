/*
 * Supplies the contacts screen's title and its notice in German and English. The view refers to
 * the messages by these ids as plain strings, so both languages and the view must change together.
 */
import { createFormatProvider } from '#core/i18n/message-format-provider.ts';

export const contactsTexts = createFormatProvider({
  de: {
    'contacts.title': 'Kontakte',
    'contacts.opens-soon.title': 'Platz für alle, die du magst',
    'contacts.opens-soon.description':
      'Freunde, Anfragen und deine Merkliste findest du bald hier. Wer dir bis dahin eine Anfrage schickt, geht nicht verloren.',
  },
  en: {
    'contacts.title': 'Contacts',
    'contacts.opens-soon.title': 'Room for everybody you like',
    'contacts.opens-soon.description':
      'Soon you will find your friends, requests and watchlist here. Requests that arrive until then will not get lost.',
  },
});
