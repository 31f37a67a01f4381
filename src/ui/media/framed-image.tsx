import { useEffect, useState } from 'react';
import { FlexCol } from '#ui/layout/box.tsx';
import { useLayout } from '#ui/layout/measure.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Text } from '#ui/text/text.tsx';
import { fillsAvailableSpace, fitPicture, type Size, type SizingMode } from './fit-picture.ts';
import { getImageSize, type ImageSize } from './get-image-size.ts';
import { Image, type ImageProps } from './image.tsx';
import { RetryAfterOutage } from './retry-after-outage.tsx';

/** Height of the caption below the picture, in px. It is subtracted from the space for the picture. */
const captionHeight = 48;

interface FramedImageProps {
  source: string;
  /** Shown if `source` can't be loaded. */
  errorPicSource?: string;
  mode?: ImageProps['resizeMode'];
  borderType?: 'normal' | 'rounded' | 'circle';
  sizingMode?: SizingMode;
  /** Length of the sides in the mode "fixed", and the maximum length in the "auto…" modes, in px. */
  size?: number;
  scale?: number;
  alt?: string;
  caption?: string;
  onClick?: () => void;
  onLoad?: () => void;
}

/** A picture whose size depends on its natural size, the sizing mode and the available space. */
export function FramedImage(props: FramedImageProps) {
  const { source, errorPicSource, mode = 'contain', sizingMode = 'fixed', size = 0, scale = 1 } = props;
  const { borderType = 'normal', alt = '', caption, onClick, onLoad } = props;
  const { picture, isBroken, retry } = usePictureSize(source, errorPicSource);
  const { bind, width: availableWidth, height: availableHeight } = useLayout({ debounce: 0 });

  const belowPicture = caption ? captionHeight : 0;
  const available = availableWidth > 0 ? { width: availableWidth, height: availableHeight - belowPicture } : undefined;
  const scaled = picture && { width: picture.width * scale, height: picture.height * scale };
  const shown = fitPicture(scaled, { mode: sizingMode, size, available });

  const content = (
    <FlexCol
      {...getPressableProps({ pointerCallback: onClick })}
      ariaLabel={onClick && (alt || caption)}
      flexShrink={0}
      width={shown?.width}
      height={shown && shown.height + belowPicture}
    >
      {shown && (
        <Image
          src={picture?.source ?? source}
          alt={alt}
          resizeMode={mode}
          width="full"
          height={shown.height}
          borderRadius={cornerRadius(borderType, shown)}
          onLoad={onLoad}
        />
      )}
      {isBroken && <RetryAfterOutage retry={retry} />}
      {shown && caption && (
        <Text mt="base" numberOfLines={1} textAlign="center">
          {caption}
        </Text>
      )}
    </FlexCol>
  );

  if (!fillsAvailableSpace(sizingMode)) return content;
  return (
    <FlexCol {...bind} flex={1} minSize={0} maxHeight="full" placeItems="center">
      {content}
    </FlexCol>
  );
}

function cornerRadius(borderType: 'normal' | 'rounded' | 'circle', { width }: Size): number | undefined {
  if (borderType === 'normal') return undefined;
  return borderType === 'rounded' ? 5 : width / 2;
}

/** Returns the natural size of the picture, or of `errorPicSource` until the picture can be loaded. */
function usePictureSize(source: string, errorPicSource: string | undefined) {
  const [measured, setMeasured] = useState<{ for: string; picture: ImageSize | undefined }>();
  const [attempt, setAttempt] = useState(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: measures again with each attempt
  useEffect(() => {
    let isWanted = true;
    const measure = async () => {
      const picture = (await getImageSize(source)) ?? (errorPicSource ? await getImageSize(errorPicSource) : undefined);
      if (isWanted) setMeasured({ for: source, picture });
    };
    measure();
    return () => {
      isWanted = false;
    };
  }, [source, errorPicSource, attempt]);

  const current = measured?.for === source ? measured : undefined;
  return {
    picture: current?.picture,
    isBroken: current !== undefined && current.picture?.source !== source,
    retry: () => setAttempt(attempt + 1),
  };
}
