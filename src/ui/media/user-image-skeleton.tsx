import { SkeletonPulse } from '#ui/feedback/skeleton-pulse.tsx';
import { Box } from '#ui/layout/box.tsx';
import type { BorderRadiusToken } from '#ui/theme/tokens.ts';
import { Image } from './image.tsx';
import './user-image-view.css';

/** True pulses; the address of a small picture shows that one blurred. */
export type SkeletonWhileLoading = boolean | string;

interface UserImageSkeletonProps {
  loaded: boolean;
  showSkeletonWhileLoading: SkeletonWhileLoading | undefined;
  size: number;
  borderRadius: BorderRadiusToken;
}

/** Stands in the place of a member's picture until that has arrived. */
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
