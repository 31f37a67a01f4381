import { useEffect } from 'react';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { useService } from '#core/container/container-context.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { newPictureWait } from '../photos/upload/new-picture-wait.ts';
import { $AlbumPhotoUploadService, $ProfilePictureUploadService } from '../service-ids.ts';

/** Reloads the data when photos were changed elsewhere in the client, and after an outage. */
export function useRefetchOnEvents(refetch: () => Promise<unknown>): void {
  const connection = useService($AuthenticatedClientService);
  const albumPhotos = useService($AlbumPhotoUploadService);
  const profilePicture = useService($ProfilePictureUploadService);
  useEffect(() => {
    const dispose = Disposable.fn();
    dispose.track([
      connection.onReconnected.sub(refetch),
      albumPhotos.onUploadFinished.sub(waitFor => waitFor(refetch())),
      profilePicture.onProfilePictureDeleted.sub(refetch),
      profilePicture.onProfilePictureUploaded.sub(() => {
        dispose.track(disposableTimeout(newPictureWait, refetch));
      }),
    ]);
    return dispose;
  }, [connection, albumPhotos, profilePicture, refetch]);
}
