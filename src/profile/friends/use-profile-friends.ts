import { use } from 'react';
import { useService } from '#core/container/container-context.ts';
import type { Contact } from '../contacts/contact.ts';
import { $ContactsService } from '../contacts/service-ids.ts';
import { ProfileFriendsContext } from '../view/profile-contexts.ts';
import type { ProfileFriends } from '../view/profile-data.ts';

interface ShownFriends {
  /** Nothing while they load, when they are hidden, and when they failed. */
  readonly friends: readonly Contact[] | undefined;
  readonly answer: ProfileFriends['__typename'] | undefined;
}

/** Whoever calls this is an observer: one's own friends are those of the contacts. */
export function useProfileFriends(isCurrentUser: boolean): ShownFriends {
  const contacts = useService($ContactsService);
  const answer = use(ProfileFriendsContext);
  const theirs = answer?.__typename === 'FriendList' ? answer.friends : undefined;
  return { friends: isCurrentUser ? contacts.getContactsForTab('friends') : theirs, answer: answer?.__typename };
}
