import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import type { getContacts } from '#connection/operations/contacts.ts';

export type ListedContact = PrimaryDataOf<typeof getContacts>[number];

type CommonField =
  | '__typename'
  | 'id'
  | 'nick'
  | 'profilePicture'
  | 'profilePictureOverlays'
  | 'isOnline'
  | 'currentOnlineChannelName'
  | 'readMe';

/** A contact of the member, or a friend of another member. Only contacts have the optional fields. */
export type Contact = Pick<ListedContact, CommonField> & Partial<ListedContact>;
