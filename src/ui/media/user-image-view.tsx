import { type ReactNode, useState } from 'react';
import { Box } from '#ui/layout/box.tsx';
import fallbackProfilePicture from '#ui/pictures/silhouette.svg';
import { Image } from './image.tsx';
import { type SkeletonWhileLoading, UserImageSkeleton } from './user-image-skeleton.tsx';
import './user-image-view.css';

interface UserImageViewProps {
  /** Length of the sides, in px. */
  type: number;
  url?: string;
  showSkeletonWhileLoading?: SkeletonWhileLoading;
  blurred?: boolean;
  shadow?: boolean;
  /** Pictures drawn over the member's picture in this order, such as frames that members earn. */
  overlayUrls?: readonly string[] | null;
  onlineBadge?: ReactNode;
}

/** A member's picture as a square with round corners. If only the member's id is known, use the shell's `UserImage`. */
export function UserImageView(props: UserImageViewProps) {
  const { type: size, url, showSkeletonWhileLoading, blurred, shadow, overlayUrls, onlineBadge } = props;
  const [loaded, setLoaded] = useState(!showSkeletonWhileLoading);
  const borderRadius = size < 32 ? 'tiny' : 'minor';
  const isAwaited = !url && Boolean(showSkeletonWhileLoading);

  return (
    <Box
      position="relative"
      flexShrink={0}
      size={size}
      borderRadius={borderRadius}
      shadow={shadow ? 'Shadow1' : undefined}
    >
      <Box className="Mur-UserImage" position="relative" size={size} borderRadius={borderRadius} overflow="hidden">
        <UserImageSkeleton
          loaded={loaded}
          showSkeletonWhileLoading={showSkeletonWhileLoading}
          size={size}
          borderRadius={borderRadius}
        />
        {!isAwaited && (
          <Image
            src={url}
            fallbackSrc={fallbackProfilePicture}
            size="full"
            className={blurred ? 'Mur-BlurredFace' : undefined}
            onLoad={() => setLoaded(true)}
          />
        )}
        {overlayUrls?.map(overlayUrl => (
          <Image key={overlayUrl} src={overlayUrl} size="full" />
        ))}
      </Box>
      {onlineBadge && (
        <Box position="absolute" bottom={-1} right={-1}>
          {onlineBadge}
        </Box>
      )}
    </Box>
  );
}
