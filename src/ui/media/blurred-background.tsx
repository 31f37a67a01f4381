import { FlexCol } from '#ui/layout/box.tsx';
import { Image } from './image.tsx';

interface BlurredBackgroundProps {
  source?: string;
  fallbackSource?: string;
  blurRadius?: number;
  /** How far its edges lie inside the parent's. Below 0 the parent cuts the pale edges off. */
  borderDistance?: number;
}

/** A picture as the soft backdrop of its positioned parent. */
export function BlurredBackground({
  source,
  fallbackSource,
  blurRadius = 20,
  borderDistance = -60,
}: BlurredBackgroundProps) {
  const filter = `blur(${blurRadius}px)`;
  // Drawn on a layer of its own: blurring again with every frame would be slow.
  const style = {
    filter,
    WebkitFilter: filter,
    backfaceVisibility: 'hidden',
    transform: 'translate3d(0, 0, 0)',
  } as const;
  return (
    <FlexCol position="absolute" inset={borderDistance} style={style}>
      <Image src={source} fallbackSrc={fallbackSource} size="full" />
    </FlexCol>
  );
}
