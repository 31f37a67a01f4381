import { useEffect } from 'react';
import { useGraphQlSubscription } from '#connection/hooks/use-graphql-subscription.ts';
import { useSyncedCacheQuery } from '#connection/hooks/use-synced-cache-query.ts';
import { getUserForProfile, userFriendStateChanged } from '#connection/operations/profile.ts';
import { $IgnoreService } from '#connection/service-ids.ts';
import { useService } from '#core/container/container-context.ts';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';
import { useAlbumInfo } from '../photos/use-album-info.ts';
import { mergeQueryData } from './merge-query-data.ts';
import type { ProfileData, ProfileUser } from './profile-data.ts';
import { useRefetchOnEvents } from './use-refetch-on-events.ts';

/** A member's profile and albums, kept current for as long as they are shown. */
export function useProfileData(userId: string) {
  const profile = useSyncedCacheQuery(getUserForProfile, { userId, pixelDensity: getPixelDensity() });
  const { refetchAlbums, ...albums } = useAlbumInfo(userId);

  const updateProfile = useStableCallback(profile.updateCache);
  const refetch = useStableCallback(async () => {
    await Promise.all([profile.refetch(), refetchAlbums()]);
  });
  const changeUser = useStableCallback((change: Partial<ProfileUser>) => {
    // an answer that is still to come knows of the change
    if (profile.data) profile.updateCache(mergeQueryData<ProfileData>(profile.data, { user: { user: change } }));
  });

  useRefetchOnEvents(refetch);
  useGraphQlSubscription(userFriendStateChanged, { userId }, changeUser);
  const ignores = useService($IgnoreService);
  useEffect(() => {
    const subscription = ignores.onIgnoreStateChanged.sub(change => {
      if (change.id === userId) changeUser(change);
    });
    return () => subscription.dispose();
  }, [ignores, userId, changeUser]);

  return {
    profile: profile.data,
    hasFailed: Boolean(profile.error) && !profile.data,
    ...albums,
    updateProfile,
    refetch,
  };
}
