import { useMemo } from 'react';
import { useSyncedCacheQuery } from '#connection/hooks/use-synced-cache-query.ts';
import { getAlbumInfoForProfile } from '#connection/operations/albums.ts';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';
import type { ProfileAlbumInfo } from '../view/profile-data.ts';
import { readAlbumInfo } from './album-info.ts';

/** Returns a member's photos. All components that show them share the data. */
export function useAlbumInfo(userId: string) {
  const { data, error, refetch, updateCache } = useSyncedCacheQuery(getAlbumInfoForProfile, { userId });
  return {
    albumInfo: useMemo(() => (data ? readAlbumInfo(data) : undefined), [data]),
    haveAlbumsFailed: data === null || (Boolean(error) && !data),
    refetchAlbums: refetch,
    /** Changes the data for all components that show it. */
    updateAlbums: useStableCallback((change: (current: ProfileAlbumInfo) => ProfileAlbumInfo) =>
      updateCache(current => current && change(readAlbumInfo(current))),
    ),
  };
}
