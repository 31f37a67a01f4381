/*
 * Loads a member's albums and profile, turns the albums into one flat list of photos and shows the
 * selected one. Data goes down from the overlay through the loading step to the step that knows
 * the selection. A newly selected photo goes the other way, as a request to the view service that
 * replaces the address. Closing also goes through that service, whether the member presses the
 * button or there is nothing to show.
 */
import { useEffect, useMemo } from 'react';
import { useService } from '#core/container/container-context.ts';
import { $I18n } from '#core/service-ids.ts';
import { $ViewService } from '#shell/service-ids.ts';
import { ActivityIndicator } from '#ui/feedback/activity-indicator.tsx';
import { FailureNotice } from '#ui/feedback/failure-notice.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';
import { albumDetailsViewId } from '../../service-ids.ts';
import { CircularCloseButton } from '../../view/circular-icon-button.tsx';
import { useProfileRecord } from '../../view/use-profile-record.ts';
import { useRefetchOnEvents } from '../../view/use-refetch-on-events.ts';
import { photoTexts } from '../photo-texts.ts';
import { useAlbumInfo } from '../use-album-info.ts';
import { listPhotos } from './list-photos.ts';
import { PhotoDetails, type PhotoDetailsProps } from './photo-details.tsx';
import { useTrackImageDetail } from './track-image-detail.ts';
import { useSelectedPhoto } from './use-selected-photo.ts';

interface AlbumDetailsProps {
  userId: string | undefined;
  photoId: string | undefined;
}

/** Shows a member's photos one by one. Closes itself if no member is given. */
export function AlbumDetailsOverlay({ userId, photoId }: AlbumDetailsProps) {
  // The key remounts everything for another member, so that neither the selection nor the tracking
  // of the previous one carries over.
  return userId ? <PhotosOfMember key={userId} userId={userId} photoId={photoId} /> : <ClosePhotos />;
}

function useClosePhotos(): () => void {
  const views = useService($ViewService);
  return useStableCallback(() => views.closeView(albumDetailsViewId));
}

function ClosePhotos() {
  const close = useClosePhotos();
  // Closing changes state outside this component, so it has to wait for an effect instead of
  // happening during the render. The stable callback keeps the effect from running again on later
  // renders.
  useEffect(close, [close]);
  return null;
}

function PhotosOfMember({ userId, photoId }: AlbumDetailsProps & { userId: string }) {
  const i18n = useService($I18n);
  const close = useClosePhotos();
  const track = useStableCallback(useTrackImageDetail());
  // Pairs one 'Opened' with one 'Closed' for as long as this component is mounted. If track
  // changed between renders, the cleanup would report a closing in the middle of the visit.
  useEffect(() => {
    track('Opened');
    return () => track('Closed');
  }, [track]);

  const { albumInfo, haveAlbumsFailed, refetchAlbums, updateAlbums } = useAlbumInfo(userId);
  useRefetchOnEvents(useStableCallback(refetchAlbums));
  const { data: profile } = useProfileRecord(userId);
  const photos = useMemo(
    () => albumInfo && listPhotos(albumInfo, i18n.format(photoTexts.profilePicture)),
    [albumInfo, i18n],
  );
  // Without album info there is no list yet, either because it is loading or because it failed.
  // The close button is there in both cases, so the member isn't stuck.
  if (!photos) {
    return (
      <FlexCol position="relative" flex={1} minHeight={0} placeItems="center">
        {haveAlbumsFailed ? (
          <FailureNotice onRetry={refetchAlbums} />
        ) : (
          <ActivityIndicator color="accent" deferTime={300} />
        )}
        <CircularCloseButton onPress={close} />
      </FlexCol>
    );
  }
  // An empty list differs from a missing one: the albums are known, but hold nothing to show. This
  // is also reached when the last photo is taken out of the album info after a deletion.
  if (photos.length === 0) return <ClosePhotos />;
  return (
    <SelectedPhoto
      userId={userId}
      photoId={photoId}
      photos={photos}
      owner={profile?.user.user ?? undefined}
      updateAlbums={updateAlbums}
      refetchAlbums={refetchAlbums}
      onClose={close}
    />
  );
}

/**
 * The two omitted props are worked out by SelectedPhoto itself. The others pass through to
 * PhotoDetails unchanged.
 */
interface SelectedPhotoProps extends Omit<PhotoDetailsProps, 'selectedIndex' | 'onSelect'> {
  userId: string;
  photoId: string | undefined;
}

/** Keeps the selected photo in the address. Paging replaces the address, so that one step back closes the photos. */
function SelectedPhoto({ userId, photoId, ...props }: SelectedPhotoProps) {
  const views = useService($ViewService);
  const updateAddress = useStableCallback((id: string) => {
    const request = albumDetailsViewId.with(state => state.showAlbumDetails(userId, id));
    views.openView(request, { locationUpdateMode: 'replace' });
  });
  const [selectedIndex, select] = useSelectedPhoto(props.photos, photoId, updateAddress);
  return <PhotoDetails {...props} selectedIndex={selectedIndex} onSelect={select} />;
}
