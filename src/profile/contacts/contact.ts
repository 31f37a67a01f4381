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

/** A contact of the member, or a friend of another member, whose record lacks the optional fields. */
export type Contact = Pick<ListedContact, KnownOfAnybody> & Partial<ListedContact>;
