/*
 * Renders the friends of a profile in the virtual list of the contacts service, with the common
 * friends as its header. The same component serves the own profile and those of others;
 * isCurrentUser decides on the context menu, the header and the tracked events.
 */
import { use } from 'react';
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { useService } from '#core/container/container-context.ts';
import type { Contact } from '../contacts/contact.ts';
import { $ContactsService } from '../contacts/service-ids.ts';
import { $ProfileNavigationService } from '../service-ids.ts';
import type { ProfileUser } from '../view/profile-data.ts';
import { ProfileScrollerContext, useProfileScreen } from '../view/profile-screen.ts';
import { profileTabIndex } from '../view/use-profile-tab.ts';
import { CommonFriendsBox } from './common-friends-box.tsx';
import { useFriendsOnlineUpdates } from './use-friends-online-updates.ts';

interface ProfileFriendsListProps {
  user: ProfileUser;
  isCurrentUser: boolean;
  friends: readonly Contact[];
}

export function ProfileFriendsList({ user, isCurrentUser, friends }: ProfileFriendsListProps) {
  // The service supplies the list component itself, so this module doesn't import it directly.
  const { ContactsVirtualList } = useService($ContactsService);
  const navigation = useService($ProfileNavigationService);
  const logEvent = useLogEvent();
  const { commonFriends, activeTabIndex } = useProfileScreen();
  // Receives the same friends as the list, which is told by noOnlineStatusSubscription not to
  // subscribe by itself.
  useFriendsOnlineUpdates(friends);

  // Both cases open the profile; they differ only in the category and name of the event.
  const open = ({ id }: Contact) => {
    if (isCurrentUser) logEvent(AnalyticsCategory.ProfileOwnProfileview, 'Friendstab_ContactClicked');
    else logEvent(AnalyticsCategory.ProfileProfileview, 'Friendstab_FriendClicked');
    navigation.showProfile(id);
  };
  // Falls back to an empty array on the own profile, before the data has arrived and for results
  // without a list, so the length can be read below without a check.
  const shared = !isCurrentUser && commonFriends?.__typename === 'FriendList' ? commonFriends.friends : [];
  return (
    <ContactsVirtualList
      contacts={friends}
      contextMenuType={isCurrentUser ? 'friends' : undefined}
      isTabActive={activeTabIndex === profileTabIndex.friends}
      onContactClicked={open}
      noOnlineStatusSubscription
      header={shared.length > 0 && <CommonFriendsBox nick={user.nick} friends={shared} />}
      scrollParent={use(ProfileScrollerContext)}
    />
  );
}
