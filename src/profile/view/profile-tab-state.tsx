/*
 * Keeps the index of the active tab in a context and tracks each switch as an analytics event. The
 * provider turns the tab's name into an index when it mounts; after that, the index changes
 * through `setActiveTabIndex` alone.
 */
import { createContext, type ReactNode, use, useMemo, useRef, useState } from 'react';
import { $UserService } from '#connection/service-ids.ts';
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { createAnalyticsEvent } from '#core/analytics/create-analytics-event.ts';
import { useService } from '#core/container/container-context.ts';

export const profileTabIndex = { details: 0, photos: 1, friends: 2, admin: 3 } as const;

interface ProfileTabState {
  readonly activeTabIndex: number;
  readonly setActiveTabIndex: (index: number) => void;
}

/**
 * Without a provider, readers get the first tab and a setter that does nothing, rather than an
 * error.
 */
const ProfileTabStateContext = createContext<ProfileTabState>({ activeTabIndex: 0, setActiveTabIndex: () => {} });
export const useProfileTabState = () => use(ProfileTabStateContext);

const switchedOnOwn = createAnalyticsEvent(AnalyticsCategory.ProfileOwnProfileview, 'OwnProfileView_Tabbar');
const switchedOnOther = createAnalyticsEvent(AnalyticsCategory.ProfileProfileview, 'Profileview_Tabbar');

/** The admin tab counts as albums. */
const switchLabels: Readonly<Record<number, string>> = {
  [profileTabIndex.details]: 'Tabbar_SwitchedToDetails',
  [profileTabIndex.friends]: 'Tabbar_SwitchedToFriends',
};

interface ProfileTabStateProviderProps {
  userId: string;
  /** The name of a tab. */
  initialTab: string | undefined;
  children: ReactNode;
}

/** Profile and editor share the tab, so that the member comes back to where they were. */
export function ProfileTabStateProvider({ userId, initialTab, children }: ProfileTabStateProviderProps) {
  const users = useService($UserService);
  // Runs on the first render only, so a later change of `initialTab` has no effect. "friends"
  // gives 2, an unknown name gives 0.
  const [activeTabIndex, setIndex] = useState<number>(
    () => profileTabIndex[initialTab as keyof typeof profileTabIndex] ?? profileTabIndex.details,
  );
  // Changes at once in the setter, whereas the state only follows with the next render. Two quick
  // calls with 2 are therefore tracked once.
  const latestIndex = useRef(activeTabIndex);
  // Memoized, so that readers of the context don't render again whenever the provider does.
  const state = useMemo(() => {
    const setActiveTabIndex = (index: number) => {
      if (index === latestIndex.current) return;
      latestIndex.current = index;
      setIndex(index);
      const event = users.isCurrentUser(userId) ? switchedOnOwn : switchedOnOther;
      event.track(switchLabels[index] ?? 'Tabbar_SwitchedToAlbums');
    };
    return { activeTabIndex, setActiveTabIndex };
  }, [activeTabIndex, users, userId]);
  return <ProfileTabStateContext value={state}>{children}</ProfileTabStateContext>;
}
