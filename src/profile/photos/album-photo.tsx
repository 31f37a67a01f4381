import { useState } from 'react';
import { Flex } from '#ui/layout/box.tsx';
import { BlurredBackground } from '#ui/media/blurred-background.tsx';
import { Image } from '#ui/media/image.tsx';
import fallbackProfilePicture from '#ui/pictures/silhouette.svg';

interface AlbumPhotoProps {
  /** In px; without one, all of the square around it. */
  size?: number;
  url: string | undefined;
  /** A smaller copy, which is there sooner. */
  blurUrl?: string;
}

/** A photo as a square slide. Until it has come, a blurred copy stands for it. */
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
