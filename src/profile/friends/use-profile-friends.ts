import type { AnswerState } from '#connection/client/keep-current.ts';
import { useService } from '#core/container/container-context.ts';
import type { Contact } from '../contacts/contact.ts';
import { $ContactsService } from '../contacts/service-ids.ts';
import { useProfileScreen } from '../view/profile-screen.ts';

interface ShownFriends {
  /** Undefined until the friends are loaded, or if they are hidden. */
  readonly friends: readonly Contact[] | undefined;
  readonly answer: AnswerState;
  readonly hiddenByPrivacy: boolean;
  readonly retry: () => void;
}

/**
 * Returns the friends of the profile's owner. Must be called in an observer component, because the member's own friends
 * come from the contacts.
 */
export function useProfileFriends(isCurrentUser: boolean): ShownFriends {
  const contacts = useService($ContactsService);
  const { friends: theirs, refetch } = useProfileScreen();
  if (isCurrentUser) {
    const friends = contacts.getContactsForTab('friends');
    const answer = contacts.answerFor('friends');
    return {
      friends: answer === 'known' || friends.length > 0 ? friends : undefined,
      answer,
      hiddenByPrivacy: false,
      retry: () => contacts.fetchContacts('friends'),
    };
  }
  return {
    friends: theirs?.__typename === 'FriendList' ? theirs.friends : undefined,
    answer: theirs?.__typename === 'InternalError' ? 'failed' : theirs ? 'known' : 'loading',
    hiddenByPrivacy: theirs?.__typename === 'FriendsHiddenByPrivacy',
    retry: refetch,
  };
}
