/*
 * Checks sorting, searching and grouping together by writing the contacts and the resulting items
 * as short strings. In the input a trailing `*` means online. In the output `#` starts a header or
 * the message that nobody was found, `-` is a divider, and `~` follows a nick with the switch
 * icon.
 */
import { expect, test } from 'vitest';
import type { Contact } from '../contact.ts';
import { buildContactListItems, filterContactsForSearch, sortContacts } from './contact-list-items.ts';

/** "Anna*" is online. */
const toContact = (name: string) =>
  ({ id: name, nick: name.replace('*', ''), isOnline: name.endsWith('*') }) as Contact;
const contacts = (names: string) => names.split(' ').map(toContact);

const describe = (listed: readonly Contact[], searchText?: string) =>
  buildContactListItems(listed, searchText)
    .map(item => {
      if (item.type === 'user-entry') return item.user.nick + (item.showNickSwitchIcon ? '~' : '');
      return item.type === 'group-divider' ? '-' : item.key.replace('contacts.list.', '#');
    })
    .join(' ');

test.each([
  ['ben Anna* clara Dora*', '#currentlyOnline Anna - Dora #offline ben - clara'],
  ['Ben* anna*', '#currentlyOnline anna - Ben'],
  ['Ben anna', '#offline anna - Ben'],
])('the contacts %j are listed with online members first: %s', (names, expected) => {
  // The added contact has an empty nick and appears in none of the expected lists, so each case
  // also checks that it is dropped.
  expect(describe(sortContacts([...contacts(names), toContact('')]))).toBe(expected);
});

// "Mia" doesn't contain "AN" and is listed only as the exact match, hence the `~`.
test.each([
  ['an', undefined, '#searchResults Joanna - anna'],
  ['AN', 'Mia', '#searchResults Joanna - anna - Mia~'],
  ['zoe', undefined, '#searchResults #noUsersFound'],
])('a search for %j, with %j found by the exact nick: %s', (searchText, exactNick, expected) => {
  const known = contacts('anna Joanna* Ben Mia');
  const exactMatch = known.find(({ nick }) => nick === exactNick);
  expect(describe(filterContactsForSearch(known, exactMatch, searchText), searchText)).toBe(expected);
});
