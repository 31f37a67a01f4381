import { useMemo } from 'react';
import { useGraphQlMutation } from '#connection/hooks/use-graphql-mutation.ts';
import { useOpenChanges } from '#connection/hooks/use-open-changes.ts';
import { changeAlbumOrder } from '#connection/operations/albums.ts';
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { useService } from '#core/container/container-context.ts';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { useProfileScreen } from '../../view/profile-screen.ts';
import { type Album, inOrder } from '../album-info.ts';

/** Lets the member reorder the albums. The new order is visible immediately, and reset if the service refuses it. */
export function useAlbumOrder(albums: readonly Album[]) {
  const { updateAlbums, refetch } = useProfileScreen();
  const snackbars = useService($SnackbarService);
  const logEvent = useLogEvent();
  const [sendOrder] = useGraphQlMutation(changeAlbumOrder);
  const stored = useMemo(() => ({ ids: albums.map(({ id }) => id) }), [albums]);
  const [shown, send] = useOpenChanges(stored);
  const ordered = useMemo(() => inOrder(albums, shown?.ids ?? []), [albums, shown]);

  const moveAlbum = useStableCallback(async (albumId: string, steps: 1 | -1) => {
    logEvent(AnalyticsCategory.ProfileOwnProfileview, 'AlbumEdit_ChangeAlbumOrder');
    const ids = ordered.map(({ id }) => id);
    const index = ids.indexOf(albumId);
    ids.splice(index + steps, 0, ...ids.splice(index, 1));
    const isAccepted = await send({ ids }, async () => {
      const { data } = await sendOrder({ newAlbumOrderIds: ids });
      return data?.__typename === 'Success';
    });
    if (isAccepted) updateAlbums(info => ({ ...info, albums: inOrder(info.albums, ids) }));
    else {
      snackbars.showGenericError();
      refetch();
    }
  });
  return { ordered, moveAlbum };
}
