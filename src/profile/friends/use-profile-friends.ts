import type { AnswerState } from '#connection/client/keep-current.ts';
import { useService } from '#core/container/container-context.ts';
import type { Contact } from '../contacts/contact.ts';
import { $ContactsService } from '../contacts/service-ids.ts';
import { useProfileScreen } from '../view/profile-screen.ts';

interface ShownFriends {
  /** Undefined until they are known, and when they are hidden. */
  readonly friends: readonly Contact[] | undefined;
  readonly answer: AnswerState;
  readonly hiddenByPrivacy: boolean;
  readonly retry: () => void;
}

/** The friends of the shown member. One's own are those of the contacts, so the component has to be an observer. */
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
