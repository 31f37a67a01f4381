/*
 * Turns contacts into the flat list of rows that a virtual list shows, each with a key and a
 * height. `sortContacts` brings the contacts into order, `filterContactsForSearch` narrows them
 * down, and `buildContactListItems` walks through them once, adding a header where the group
 * changes and a divider elsewhere. The grouping relies on that order, so sorting has to come first
 * and use the same test for being online.
 */
import type { ReactNode } from 'react';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import type { Contact } from '../contact.ts';

const texts = defineTexts({
  online: { id: 'contacts.list.currentlyOnline', de: 'Gerade online', en: 'Currently online' },
  offline: { id: 'contacts.list.offline', de: 'Offline', en: 'Offline' },
  searchResults: { id: 'contacts.list.searchResults', de: 'Suchergebnisse', en: 'Search results' },
  nobodyFound: { id: 'contacts.list.noUsersFound', de: 'Kein Mitglied gefunden.', en: 'No user found.' },
});

export type ContactListItem = { readonly key: string; readonly height: number } & (
  | { readonly type: 'header'; readonly component: ReactNode }
  | { readonly type: 'group-header'; readonly title: MessageDescriptor }
  | { readonly type: 'group-divider' }
  | { readonly type: 'user-entry'; readonly user: Contact; readonly showNickSwitchIcon: boolean }
  | { readonly type: 'no-users'; readonly error: MessageDescriptor }
);

/**
 * The text's id serves as the key, which is unique only as long as each group forms one unbroken
 * run.
 */
const toGroupHeader = (title: MessageDescriptor) =>
  ({ type: 'group-header', key: title.id, height: 40, title }) as const;

type IsOnline = (contact: Contact) => boolean;
const byRecord: IsOnline = ({ isOnline }) => isOnline;

/** Sorts by nick, members who are online first. Leaves out deleted members, who have no nick. */
export function sortContacts(contacts: readonly Contact[], isOnline = byRecord): readonly Contact[] {
  // The leading digit puts the groups in order before the nicks are compared: "Ben" online becomes
  // "0ben" and precedes "1anna". The comparison goes by character code, so "ä" comes after "z".
  // `filter` has already made a new array, so sorting leaves the caller's array alone.
  return contacts
    .filter(({ nick }) => typeof nick === 'string' && nick !== '')
    .map(contact => ({ contact, place: `${isOnline(contact) ? 0 : 1}${contact.nick.toLowerCase()}` }))
    .sort((a, b) => (a.place < b.place ? -1 : Number(a.place > b.place)))
    .map(({ contact }) => contact);
}

/** Includes the exact match even if its nick doesn't contain the text, because it was found by an earlier nick. */
export function filterContactsForSearch(
  contacts: readonly Contact[],
  exactMatch: Contact | undefined,
  searchText: string,
): readonly Contact[] {
  // Compares nicks only within `contacts`, so an exact match that isn't among them is not added.
  const isFound = ({ nick }: Contact) => nick === exactMatch?.nick || includesText(nick, searchText);
  // Sorting first also removes contacts without a nick, on which `includesText` would throw.
  return sortContacts(contacts).filter(isFound);
}

/** Expects contacts sorted by `sortContacts` with the same `isOnline`. */
export function buildContactListItems(
  contacts: readonly Contact[],
  searchText = '',
  isOnline = byRecord,
): readonly ContactListItem[] {
  // Without a search text an empty list gives no items at all, not even a header.
  if (searchText && contacts.length === 0) {
    const noResult = { type: 'no-users', key: texts.nobodyFound.id, height: 68, error: texts.nobodyFound } as const;
    return [toGroupHeader(texts.searchResults), noResult];
  }
  const items: ContactListItem[] = [];
  let group: MessageDescriptor | undefined;
  for (const user of contacts) {
    const userGroup = searchText ? texts.searchResults : isOnline(user) ? texts.online : texts.offline;
    // Two online contacts and one offline give header, entry, divider, entry, header, entry.
    if (userGroup === group) items.push({ type: 'group-divider', key: `above ${user.id}`, height: 1 });
    else items.push(toGroupHeader(userGroup));
    group = userGroup;
    // Without a search text every nick counts as containing it, so the icon stays off.
    const showNickSwitchIcon = !includesText(user.nick, searchText);
    items.push({ type: 'user-entry', key: user.id, height: 96, user, showNickSwitchIcon });
  }
  return items;
}

const includesText = (nick: string, text: string) => nick.toLowerCase().includes(text.toLowerCase());
