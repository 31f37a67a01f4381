import { useCallback } from 'react';
import { useService } from '#core/container/container-context.ts';
import { $ViewService } from '#shell/service-ids.ts';
import { albumDetailsViewId } from '../service-ids.ts';

/** Returns a function that opens one of the member's photos in full size. */
export function useOpenAlbumDetails(userId: string): (photoId: string) => void {
  const views = useService($ViewService);
  return useCallback(
    photoId => void views.openView(albumDetailsViewId.with(state => state.showAlbumDetails(userId, photoId))),
    [views, userId],
  );
}
