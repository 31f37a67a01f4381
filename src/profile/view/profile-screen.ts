import { createContext, use } from 'react';
import { AssertionError } from '#core/foundation/assertion-error.ts';
import type { ProfileAlbumInfo, ProfileCommonFriends, ProfileData, ProfileFriends } from './profile-data.ts';

/** Changes an answer for all that show it; before it has come nothing happens. */
type UpdateAnswer<T> = (change: (current: T) => T) => void;
export type UpdateAlbumInfo = UpdateAnswer<ProfileAlbumInfo>;

/** What all parts of an open profile share, its editor included. */
export interface ProfileScreen {
  readonly activeTabIndex: number;
  readonly setActiveTabIndex: (index: number) => void;
  /** The screen that the profile was opened on. */
  readonly initialRoute: string;
  /** The member was found by a nick of earlier days. */
  readonly showNickSwitchIcon: boolean;
  /** Undefined while the profile loads, like `commonFriends`. */
  readonly friends: ProfileFriends | undefined;
  readonly commonFriends: ProfileCommonFriends | undefined;
  /** There are no albums to show, and none to come. */
  readonly haveAlbumsFailed: boolean;
  /** Loads the member and the albums again. Can be called at any time, even after the profile was closed. */
  readonly refetch: () => Promise<void>;
  readonly updateProfile: UpdateAnswer<ProfileData>;
  readonly updateAlbums: UpdateAlbumInfo;
}

export const ProfileScreenContext = createContext<ProfileScreen | null>(null);

export function useProfileScreen(): ProfileScreen {
  const screen = use(ProfileScreenContext);
  if (!screen) throw new AssertionError('This component belongs into a profile.');
  return screen;
}

/**
 * What scrolls the tab's content. On a phone the whole page is one scroller, and a list takes it as its `scrollParent`;
 * it is null until it is there. On wide windows there is none: each tab scrolls by itself.
 */
export const ProfileScrollerContext = createContext<HTMLElement | null | undefined>(undefined);
