import { FlexCol } from '#ui/layout/box.tsx';
import { Image } from './image.tsx';

interface BlurredBackgroundProps {
  source?: string;
  fallbackSource?: string;
  blurRadius?: number;
  /**
   * Distance between the edges of the picture and those of its parent, in px. Negative values hide the pale edges of
   * the blur.
   */
  borderDistance?: number;
}

/** A blurred picture that fills the background of its positioned parent. */
export function BlurredBackground({
  source,
  fallbackSource,
  blurRadius = 20,
  borderDistance = -60,
}: BlurredBackgroundProps) {
  const filter = `blur(${blurRadius}px)`;
  // Uses a compositing layer, because blurring the picture again in every frame would be slow.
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
