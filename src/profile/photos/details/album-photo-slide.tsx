/*
 * Lays the thumbnail, the large picture and the description bar over one another in one box that
 * shrinks for the keyboard only while the description is edited.
 */
import { useState } from 'react';
import { Box } from '#ui/layout/box.tsx';
import { KeyboardAvoidance } from '#ui/layout/keyboard-avoidance.tsx';
import { Image } from '#ui/media/image.tsx';
import { AlbumPhotoDescriptionBar } from './album-photo-description-bar.tsx';
import type { DescriptionEditor } from './description-editor.ts';
import type { ListedPhoto } from './list-photos.ts';

interface AlbumPhotoSlideProps {
  listed: ListedPhoto;
  /** Set while the description of this photo is edited. */
  editor: DescriptionEditor | undefined;
  onLeaveEditing: () => void;
  hideDescription: boolean;
}

/**
 * Both pictures fill the same box in the same way, so the large one appears right where the
 * thumbnail was.
 */
const fill = { size: 'full', resizeMode: 'contain', style: { position: 'absolute', inset: 0 } } as const;

/** Shows the thumbnail until the large picture is loaded. */
export function AlbumPhotoSlide({ listed, hideDescription, ...description }: AlbumPhotoSlideProps) {
  const { thumbnailUrl, photoUrl } = listed.photo;
  // Turns true once and stays so while the slide is mounted. Another photo needs a new slide to
  // show its thumbnail first.
  const [isLoaded, setIsLoaded] = useState(false);
  return (
    <KeyboardAvoidance type="shrink" enabled={description.editor !== undefined}>
      <Box position="relative" flex={1} minHeight={0}>
        {!isLoaded && <Image {...fill} src={thumbnailUrl} />}
        <Image {...fill} src={photoUrl} onLoad={() => setIsLoaded(true)} />
        {!hideDescription && <AlbumPhotoDescriptionBar {...description} listed={listed} />}
      </Box>
    </KeyboardAvoidance>
  );
}
