import { useGraphQlQuery } from '#connection/hooks/use-graphql-query.ts';
import { getProfilePictureUrls } from '#connection/operations/albums.ts';
import { $CurrentEndpointStore } from '#connection/service-ids.ts';
import { useService } from '#core/container/container-context.ts';
import { ErrorBoundary } from '#core/failures/error-boundary.tsx';
import { Image } from '#ui/media/image.tsx';
import { AlbumPhoto } from '../photos/album-photo.tsx';

/** The member's large picture. A small query of its own loads it before the rest of the profile. */
export function ProfilePicture({ userId }: { userId: string }) {
  const { data: user } = useGraphQlQuery(getProfilePictureUrls, { userId });
  if (user === null) return <AlbumPhoto url={undefined} />; // the member has left the community
  return user && <ProfilePhoto user={user} />;
}

interface ProfilePhotoProps {
  user: {
    readonly profilePicture: { readonly urlLargeSquare: string | null; readonly urlVeryLarge: string | null };
    readonly profilePictureOverlays: readonly string[];
  };
}

/** Fills its positioned parent. Shows a silhouette if the record can't be read. */
export function ProfilePhoto(props: ProfilePhotoProps) {
  return (
    <ErrorBoundary name="Profile picture" fallback={() => <AlbumPhoto url={undefined} />}>
      <PhotoWithOverlays {...props} />
    </ErrorBoundary>
  );
}

function PhotoWithOverlays({ user }: ProfilePhotoProps) {
  const { currentEndpoint } = useService($CurrentEndpointStore);
  const { urlLargeSquare, urlVeryLarge } = user.profilePicture;
  // The test server has no very large pictures.
  const url = currentEndpoint.id === 'Test' ? urlLargeSquare : urlVeryLarge;
  return (
    <>
      <AlbumPhoto url={url ?? undefined} blurUrl={urlLargeSquare ?? undefined} />
      {user.profilePictureOverlays.map(overlay => (
        <Image
          key={overlay}
          src={overlay}
          size="full"
          imageRendering="pixelated"
          style={{ position: 'absolute', inset: 0 }}
        />
      ))}
    </>
  );
}
