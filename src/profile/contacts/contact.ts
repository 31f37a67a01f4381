import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import type { getContacts } from '#connection/operations/contacts.ts';

export type ListedContact = PrimaryDataOf<typeof getContacts>[number];

/** Somebody the member knows. Partners of conversations come without what only lists of contacts tell. */
export type Contact = Omit<ListedContact, 'isOnWatchlist' | 'friendState'> &
  Partial<Pick<ListedContact, 'isOnWatchlist' | 'friendState'>>;
