import { SkeletonPulse } from '#ui/feedback/skeleton-pulse.tsx';
import { Box } from '#ui/layout/box.tsx';
import type { BorderRadiusToken } from '#ui/theme/tokens.ts';
import { Image } from './image.tsx';
import './user-image-view.css';

/** With true the placeholder pulses. With the URL of a small picture, that picture is shown blurred. */
export type SkeletonWhileLoading = boolean | string;

interface UserImageSkeletonProps {
  loaded: boolean;
  showSkeletonWhileLoading: SkeletonWhileLoading | undefined;
  size: number;
  borderRadius: BorderRadiusToken;
}

/** Placeholder for a member's picture while it loads. */
export function UserImageSkeleton({ loaded, showSkeletonWhileLoading, size, borderRadius }: UserImageSkeletonProps) {
  if (loaded || !showSkeletonWhileLoading) return null;
  if (showSkeletonWhileLoading === true) {
    return (
      <SkeletonPulse>
        <Box size={size} borderRadius={borderRadius} bg="skeleton" />
      </SkeletonPulse>
    );
  }
  return <Image src={showSkeletonWhileLoading} size={size} borderRadius={borderRadius} className="Mur-BlurredFace" />;
}
