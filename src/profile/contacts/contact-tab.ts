import type { ContactListFilterType, ContactListType } from '#connection/schema.generated.ts';
import { warnUnexpectedCase } from '#core/foundation/assertion-error.ts';

/** A list that the service keeps. The tab "all" joins the lists that the member has chosen in the settings. */
export type ContactListTab = 'friends' | 'watchlist' | 'picora' | 'mentees' | 'latest';
export type ContactTab = 'all' | ContactListTab;

interface ListNames {
  /** The list's name in the member's settings. */
  readonly listType: ContactListType;
  /** The list's name in queries. */
  readonly filterType: ContactListFilterType;
}

export const contactListTabs: Readonly<Record<ContactListTab, ListNames>> = {
  friends: { listType: 'FRIENDS', filterType: 'Friends' },
  watchlist: { listType: 'WATCHLIST', filterType: 'Watchlist' },
  picora: { listType: 'PICORA', filterType: 'Picora' },
  mentees: { listType: 'MENTEE', filterType: 'Mentee' },
  latest: { listType: 'LATEST', filterType: 'Latest' },
};

const tabByListType = new Map(
  Object.entries(contactListTabs).map(([tab, { listType }]) => [listType, tab as ContactListTab]),
);

/** Returns undefined for lists that this client doesn't know. */
export function contactTabFromListType(listType: ContactListType): ContactListTab | undefined {
  const tab = tabByListType.get(listType);
  if (!tab) warnUnexpectedCase(listType as never);
  return tab;
}
