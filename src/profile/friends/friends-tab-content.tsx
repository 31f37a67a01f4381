/*
 * Chooses what the friends tab shows: the list if there are friends, and otherwise the progress or
 * failure of the request or the empty state. The data comes from one hook, and a second hook
 * reports the outcome.
 */
import { useEffect, useRef } from 'react';
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import { AwaitAnswer } from '#ui/feedback/await-answer.tsx';
import type { ProfileUser } from '../view/profile-data.ts';
import { FriendsTabEmptyState } from './friends-tab-empty-state.tsx';
import { ProfileFriendsList } from './profile-friends-list.tsx';
import { useProfileFriends } from './use-profile-friends.ts';

interface FriendsTabContentProps {
  user: ProfileUser;
  isCurrentUser: boolean;
}

export const FriendsTabContent = namedObserver<FriendsTabContentProps>('FriendsTabContent', props => {
  const { user, isCurrentUser } = props;
  const { friends, answer, hiddenByPrivacy, retry } = useProfileFriends(isCurrentUser);
  // Must stay above the early return, as hooks have to run in the same order on each render.
  useReportFriends(friends?.length, isCurrentUser);
  // Friends that are already known take precedence over the answer, so the list doesn't depend on
  // the request's current state.
  if (friends?.length) return <ProfileFriendsList {...props} friends={friends} />;
  return (
    <AwaitAnswer answer={answer} onRetry={retry}>
      <FriendsTabEmptyState nick={user.nick} hiddenByPrivacy={hiddenByPrivacy} />
    </AwaitAnswer>
  );
});

/** Reports the number of friends once, as soon as it is known. */
function useReportFriends(count: number | undefined, isCurrentUser: boolean): void {
  const logEvent = useLogEvent();
  const isReported = useRef(false);
  // Has no dependency list and so runs after each render; the ref keeps it from reporting twice.
  useEffect(() => {
    // Undefined means not yet known, while 0 is a result.
    if (isReported.current || count === undefined) return;
    // Also set if nothing is logged below: another member's count of 0 sends no event, and a later
    // increase isn't reported.
    isReported.current = true;
    if (isCurrentUser) {
      const item = count > 0 ? 'Friendstab_ContactsAvailable' : 'Friendstab_NoContactShown';
      logEvent(AnalyticsCategory.ProfileOwnProfileview, item);
    } else if (count > 0) {
      logEvent(AnalyticsCategory.ProfileProfileview, 'Friendstab_FriendsAvailable');
    }
  });
}
