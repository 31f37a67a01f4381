import { createContext, use } from 'react';
import { AssertionError } from '#core/foundation/assertion-error.ts';
import type { ProfileAlbumInfo, ProfileCommonFriends, ProfileData, ProfileFriends } from './profile-data.ts';

/** Changes the loaded data for all components that show it. Does nothing before it is loaded. */
type UpdateAnswer<T> = (change: (current: T) => T) => void;
export type UpdateAlbumInfo = UpdateAnswer<ProfileAlbumInfo>;

/** The state shared by all parts of an open profile, including its editor. */
export interface ProfileScreen {
  readonly activeTabIndex: number;
  readonly setActiveTabIndex: (index: number) => void;
  /** The screen that the profile was opened on. */
  readonly initialRoute: string;
  /** True if the member was found by an earlier nick. */
  readonly showNickSwitchIcon: boolean;
  /** Undefined while the profile loads, like `commonFriends`. */
  readonly friends: ProfileFriends | undefined;
  readonly commonFriends: ProfileCommonFriends | undefined;
  /** True if the albums couldn't be loaded. */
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
 * The element that scrolls the content of the tabs. On phones this is the whole page, which lists use as their
 * `scrollParent`. Null until it is mounted. Undefined in wide windows, where each tab scrolls by itself.
 */
export const ProfileScrollerContext = createContext<HTMLElement | null | undefined>(undefined);
