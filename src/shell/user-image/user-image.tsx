/*
 * Shows a member's picture either directly from a URL or by querying it with the user id.
 * `UserImage` decides, and the query has a component of its own because a hook can't be called
 * conditionally.
 */
import type { ComponentProps } from 'react';
import { useSharedQuery } from '#connection/hooks/use-shared-query.ts';
import { getProfilePictureCustomSize } from '#connection/operations/albums.ts';
import { UserImageView } from '#ui/media/user-image-view.tsx';
import { getPixelDensity, userImageQuerySize } from './user-image-type.ts';

type PictureProps = ComponentProps<typeof UserImageView>;

interface UserImageProps extends PictureProps {
  userId?: string;
  /** The user id as a number, for data that contains it in this form. */
  uid?: number;
}

/** A member's picture, by user id or URL. */
export function UserImage({ userId, uid, ...picture }: UserImageProps) {
  const id = userId ?? uid?.toString();
  // A URL wins over an id, so no query is made here. An empty URL counts as missing.
  if (id === undefined || picture.url) return <UserImageView {...picture} />;
  return <UserImageWithGraphql {...picture} userId={id} />;
}

function UserImageWithGraphql({ userId, ...picture }: PictureProps & { userId: string }) {
  // A `type` of 48 requests size 60. A `type` of 72 also requests 60, the largest size.
  const variables = { userId, size: userImageQuerySize(picture.type), pixelDensity: getPixelDensity() };
  const { data: user } = useSharedQuery(getProfilePictureCustomSize, variables);
  return (
    <UserImageView
      {...picture}
      url={user?.profilePicture?.urlCustomSizeSquare}
      overlayUrls={user?.profilePictureOverlays}
    />
  );
}
