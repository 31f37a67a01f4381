import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import type { getContacts } from '#connection/operations/contacts.ts';

export type ListedContact = PrimaryDataOf<typeof getContacts>[number];

type KnownOfAnybody =
  | '__typename'
  | 'id'
  | 'nick'
  | 'profilePicture'
  | 'profilePictureOverlays'
  | 'isOnline'
  | 'currentOnlineChannelName'
  | 'readMe';

/** Somebody the member knows, or a friend of somebody else. Only the lists of contacts tell the rest. */
export type Contact = Pick<ListedContact, KnownOfAnybody> & Partial<ListedContact>;
