/*
 * Gives each tab of the contacts screen its translated title and the item that analytics receives
 * when the tab is chosen. The friend requests are a tab of this screen in addition to the contact
 * tabs.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import type { ContactTab } from '../contact-tab.ts';

export type ScreenTab = ContactTab | 'friendrequests';

interface ScreenTabLooks {
  readonly title: MessageDescriptor;
  readonly reportedItem: string;
}

const titles = defineTexts({
  friendrequests: { id: 'contacts.tab.friend-requests', de: 'Freundschaftsanfragen', en: 'Friend requests' },
  all: { id: 'contacts.tab.all', de: 'Alle', en: 'All' },
  friends: { id: 'contacts.tab.friends', de: 'Freunde', en: 'Friends' },
  watchlist: { id: 'contacts.tab.watchlist', de: 'Merkliste', en: 'Watchlist' },
  picora: { id: 'contacts.tab.picora', de: 'Picora', en: 'Picora' },
  mentees: { id: 'contacts.tab.mentees', de: 'Mentorsystem', en: 'Mentor system' },
  latest: { id: 'contacts.tab.latest', de: 'Letzte Kontakte', en: 'Latest contacts' },
});

/**
 * The record type demands an entry for each tab, so a new contact tab doesn't compile until it has
 * a title and an item here. The item can't be derived from the key: "latest" is reported as
 * "LastContacts_Clicked".
 */
export const contactsScreenTabs: Readonly<Record<ScreenTab, ScreenTabLooks>> = {
  friendrequests: { title: titles.friendrequests, reportedItem: 'Friendrequests_Clicked' },
  all: { title: titles.all, reportedItem: 'All_Clicked' },
  friends: { title: titles.friends, reportedItem: 'Friends_Clicked' },
  watchlist: { title: titles.watchlist, reportedItem: 'Watchlist_Clicked' },
  picora: { title: titles.picora, reportedItem: 'Picora_Clicked' },
  mentees: { title: titles.mentees, reportedItem: 'Mentees_Clicked' },
  latest: { title: titles.latest, reportedItem: 'LastContacts_Clicked' },
};
