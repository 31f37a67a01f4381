import { observableRef } from 'mobx';
import type { ComponentType } from 'react';
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import type { getContacts } from '#connection/operations/contacts.ts';
import type { MessageFormatProvider } from '#core/i18n/message-format-provider.ts';
import { drawsNothing } from '#core/modules/draws-nothing.ts';
import { $MessageFormatProvider } from '#core/service-ids.ts';
import type { ContactsViewProps, ReceivedFriendRequestProps } from '../service-ids.ts';
import { contactsTexts } from './contacts-texts.ts';
import { ContactsView } from './contacts-view.tsx';

export type Contact = PrimaryDataOf<typeof getContacts>[number];

/** Knows the member's contacts, and lends their screens to the other features. */
export class ContactsService {
  static readonly inject = [$MessageFormatProvider] as const;

  readonly MainView = ContactsView;
  readonly ContactsView: ComponentType<ContactsViewProps> = drawsNothing;
  readonly ReceivedFriendRequest: ComponentType<ReceivedFriendRequestProps> = drawsNothing;

  /** Empty before they were asked for. */
  @observableRef accessor allContacts: readonly Contact[] = [];

  constructor(formats: MessageFormatProvider) {
    formats.registerFormatProvider(contactsTexts);
  }

  /** Whether the member keeps somebody in one of the lists that they look at. */
  isUserInActiveContactTypes(_userId: string): boolean {
    return false;
  }

  async fetchContacts(_type: 'all'): Promise<void> {}

  /** Finds anybody, contact or not. */
  async fetchContactByNick(_nick: string): Promise<Contact | undefined> {
    return undefined;
  }

  /** Without asking the service. */
  getContactByNick(nick: string): Contact | undefined {
    return this.allContacts.find(contact => contact.nick === nick);
  }
}
