import { useRef, useState } from 'react';
import { $UserService } from '#connection/service-ids.ts';
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { createAnalyticsEvent } from '#core/analytics/create-analytics-event.ts';
import { useService } from '#core/container/container-context.ts';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';

export const profileTabIndex = { details: 0, photos: 1, friends: 2, admin: 3 } as const;

const switchedOnOwn = createAnalyticsEvent(AnalyticsCategory.ProfileOwnProfileview, 'OwnProfileView_Tabbar');
const switchedOnOther = createAnalyticsEvent(AnalyticsCategory.ProfileProfileview, 'Profileview_Tabbar');

/** The names of the tabs in analytics. All others, such as the admin tab, count as albums. */
const switchLabels: Readonly<Record<number, string>> = {
  [profileTabIndex.details]: 'Tabbar_SwitchedToDetails',
  [profileTabIndex.friends]: 'Tabbar_SwitchedToFriends',
};

/** Returns the tab that the profile and its editor share, so that the member returns to the same one. */
export function useProfileTab(userId: string, initialIndex: number) {
  const users = useService($UserService);
  const [activeTabIndex, setIndex] = useState(initialIndex);
  const latestIndex = useRef(activeTabIndex);
  const setActiveTabIndex = useStableCallback((index: number) => {
    if (index === latestIndex.current) return;
    latestIndex.current = index;
    setIndex(index);
    const event = users.isCurrentUser(userId) ? switchedOnOwn : switchedOnOther;
    event.track(switchLabels[index] ?? 'Tabbar_SwitchedToAlbums');
  });
  return { activeTabIndex, setActiveTabIndex };
}
