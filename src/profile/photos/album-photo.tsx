import { useState } from 'react';
import { Flex } from '#ui/layout/box.tsx';
import { BlurredBackground } from '#ui/media/blurred-background.tsx';
import { Image } from '#ui/media/image.tsx';
import fallbackProfilePicture from '#ui/pictures/silhouette.svg';

interface AlbumPhotoProps {
  /** In px. Without a size the photo fills the square around it. */
  size?: number;
  url: string | undefined;
  /** The address of a smaller copy, which loads sooner. */
  blurUrl?: string;
}

/** A square photo. A blurred copy is shown until it is loaded. */
export function AlbumPhoto({ size, url, blurUrl }: AlbumPhotoProps) {
  const [loadedUrl, setLoadedUrl] = useState<string>();
  const isLoaded = loadedUrl === url;
  return (
    <Flex position="relative" size={size ?? 'full'} minWidth={size} overflow="hidden">
      {!isLoaded && <BlurredBackground source={blurUrl ?? url} fallbackSource={fallbackProfilePicture} />}
      <Flex position="relative" size="full">
        <Image
          src={url}
          fallbackSrc={fallbackProfilePicture}
          size="full"
          style={{ objectPosition: 'top center' }}
          onLoad={() => setLoadedUrl(url)}
        />
      </Flex>
    </Flex>
  );
}
