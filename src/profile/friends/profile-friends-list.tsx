import { use } from 'react';
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { useService } from '#core/container/container-context.ts';
import type { Contact } from '../contacts/contact.ts';
import { $ContactsService } from '../contacts/service-ids.ts';
import { $ProfileNavigationService } from '../service-ids.ts';
import { ProfileCommonFriendsContext, ProfileScrollerContext } from '../view/profile-contexts.ts';
import type { ProfileUser } from '../view/profile-data.ts';
import { profileTabIndex, useProfileTabState } from '../view/profile-tab-state.tsx';
import { CommonFriendsBox } from './common-friends-box.tsx';
import { useFriendsOnlineUpdates } from './use-friends-online-updates.ts';

interface ProfileFriendsListProps {
  user: ProfileUser;
  isCurrentUser: boolean;
  friends: readonly Contact[];
}

export function ProfileFriendsList({ user, isCurrentUser, friends }: ProfileFriendsListProps) {
  const { ContactsVirtualList } = useService($ContactsService);
  const navigation = useService($ProfileNavigationService);
  const logEvent = useLogEvent();
  const commonFriends = use(ProfileCommonFriendsContext);
  const { activeTabIndex } = useProfileTabState();
  useFriendsOnlineUpdates(friends);

  const open = ({ id }: Contact) => {
    if (isCurrentUser) logEvent(AnalyticsCategory.ProfileOwnProfileview, 'Friendstab_ContactClicked');
    else logEvent(AnalyticsCategory.ProfileProfileview, 'Friendstab_FriendClicked');
    navigation.showProfile(id);
  };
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
