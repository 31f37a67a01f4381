import { useEffect } from 'react';
import { useGraphQlSubscription } from '#connection/hooks/use-graphql-subscription.ts';
import { useSyncedCacheQuery } from '#connection/hooks/use-synced-cache-query.ts';
import { getAlbumInfoForProfile } from '#connection/operations/albums.ts';
import { getUserForProfile, userFriendStateChanged } from '#connection/operations/profile.ts';
import { $AuthenticatedClientService, $IgnoreService } from '#connection/service-ids.ts';
import { useService } from '#core/container/container-context.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';
import { newPictureWait } from '../photos/upload/new-picture-wait.ts';
import { $AlbumPhotoUploadService, $ProfilePictureUploadService } from '../service-ids.ts';
import { mergeQueryData } from './merge-query-data.ts';
import type { ProfileData, ProfileUser } from './profile-data.ts';

/** A member's profile and albums, kept current for as long as they are shown. */
export function useProfileData(userId: string) {
  const profile = useSyncedCacheQuery(getUserForProfile, { userId, pixelDensity: getPixelDensity() });
  const albums = useSyncedCacheQuery(getAlbumInfoForProfile, { userId });

  const updateProfile = useStableCallback(profile.updateCache);
  const updateAlbums = useStableCallback(albums.updateCache);
  const refetch = useStableCallback(() => {
    profile.refetch();
    albums.refetch();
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
    albumInfo: albums.data ?? undefined,
    hasFailed: Boolean(profile.error) && !profile.data,
    updateProfile,
    updateAlbums,
    refetch,
  };
}

/** Photos change outside the profile, and during an outage everything may. */
function useRefetchOnEvents(refetch: () => void): void {
  const connection = useService($AuthenticatedClientService);
  const albumPhotos = useService($AlbumPhotoUploadService);
  const profilePicture = useService($ProfilePictureUploadService);
  useEffect(() => {
    const dispose = Disposable.fn();
    dispose.track([
      connection.onReconnected.sub(refetch),
      albumPhotos.onUploadFinished.sub(refetch),
      profilePicture.onProfilePictureDeleted.sub(refetch),
      profilePicture.onProfilePictureUploaded.sub(() => {
        dispose.track(disposableTimeout(newPictureWait, refetch));
      }),
    ]);
    return dispose;
  }, [connection, albumPhotos, profilePicture, refetch]);
}
