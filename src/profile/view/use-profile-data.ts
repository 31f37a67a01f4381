import { useEffect, useMemo } from 'react';
import { useGraphQlSubscription } from '#connection/hooks/use-graphql-subscription.ts';
import { userFriendStateChanged } from '#connection/operations/profile.ts';
import { $IgnoreService } from '#connection/service-ids.ts';
import { useService } from '#core/container/container-context.ts';
import { deepMerge } from '#core/foundation/deep-merge.ts';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';
import { useAlbumInfo } from '../photos/use-album-info.ts';
import { type ProfileData, type ProfileUser, readProfileData } from './profile-data.ts';
import { useProfileRecord } from './use-profile-record.ts';
import { useRefetchOnEvents } from './use-refetch-on-events.ts';

/** Returns a member's profile and albums, and keeps them up to date while they are shown. */
export function useProfileData(userId: string) {
  const { data, error, ...profile } = useProfileRecord(userId);
  const { refetchAlbums, ...albums } = useAlbumInfo(userId);

  const updateProfile = useStableCallback((change: (current: ProfileData) => ProfileData) =>
    profile.updateCache(current => change(readProfileData(current))),
  );
  const refetch = useStableCallback(async () => {
    await Promise.all([profile.refetch(), refetchAlbums()]);
  });
  const changeUser = useStableCallback((user: Partial<ProfileUser>) =>
    updateProfile(current => deepMerge(current, { user: { user } }, { takesNull: true })),
  );

  useRefetchOnEvents(refetch);
  useGraphQlSubscription(userFriendStateChanged, { userId }, user => {
    const isFriend = (friendState: ProfileUser['friendState'] | undefined) => friendState === 'FRIENDS';
    changeUser(user);
    // There is no event for the other member's list of friends, which has changed, too.
    if (isFriend(user.friendState) !== isFriend(data?.user.user?.friendState)) profile.refetch();
  });
  const ignores = useService($IgnoreService);
  useEffect(() => {
    const subscription = ignores.onIgnoreStateChanged.sub(change => {
      if (change.id === userId) changeUser(change);
    });
    return () => subscription.dispose();
  }, [ignores, userId, changeUser]);

  return {
    profile: useMemo(() => data && readProfileData(data), [data]),
    hasFailed: Boolean(error) && !data,
    ...albums,
    updateProfile,
    refetch,
  };
}
