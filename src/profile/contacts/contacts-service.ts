import type { MessageFormatProvider } from '#core/i18n/message-format-provider.ts';
import { $MessageFormatProvider } from '#core/service-ids.ts';
import { contactsTexts } from './contacts-texts.ts';
import { ContactsView } from './contacts-view.tsx';

/** Lends the contacts' screens to the other features. */
export class ContactsService {
  static readonly inject = [$MessageFormatProvider] as const;

  readonly MainView = ContactsView;

  constructor(formats: MessageFormatProvider) {
    formats.registerFormatProvider(contactsTexts);
  }
}
