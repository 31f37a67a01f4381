import { createContext } from 'react';
import { AssertionError } from '#core/foundation/assertion-error.ts';
import type { ProfileAlbumInfo, ProfileCommonFriends, ProfileData, ProfileFriends } from './profile-data.ts';

/** Changes an answer for all that show it; before it has come nothing happens. */
type UpdateAnswer<T> = (change: (current: T) => T) => void;
export type UpdateAlbumInfo = UpdateAnswer<ProfileAlbumInfo>;

const missingProvider = (name: string) => (): never => {
  throw new AssertionError(`${name}.Provider is missing.`);
};

/** Asks the service for the member and the albums again. Can be called at any time, also when the profile has gone. */
export const RefetchProfileContext = createContext(async () => {});

export const UpdateProfileUserQueryContext = createContext<UpdateAnswer<ProfileData>>(
  missingProvider('UpdateProfileUserQueryContext'),
);
export const UpdateProfileAlbumInfoQueryContext = createContext<UpdateAlbumInfo>(
  missingProvider('UpdateProfileAlbumInfoQueryContext'),
);

/** There are no albums to show, and none to come. */
export const HaveAlbumsFailedContext = createContext(false);

/** The screen that the profile was opened on. */
export const ProfileInitialRouteContext = createContext('overview');

/** The member was found by a nick of earlier days. */
export const ShowNickSwitchIconContext = createContext(false);

export const ProfileFriendsContext = createContext<ProfileFriends | undefined>(undefined);
export const ProfileCommonFriendsContext = createContext<ProfileCommonFriends | undefined>(undefined);

/**
 * What scrolls the tab's content. On a phone the whole page is one scroller, and a list takes it as its `scrollParent`;
 * it is null until it is there. On wide windows there is none: each tab scrolls by itself.
 */
export const ProfileScrollerContext = createContext<HTMLElement | null | undefined>(undefined);
