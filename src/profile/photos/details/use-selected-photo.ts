import { useEffect, useRef } from 'react';
import type { ListedPhoto } from './list-photos.ts';

/**
 * Returns the index of the photo that is named in the URL. If that photo was deleted, the next one is selected; if it
 * is unknown, the last one. The URL is updated accordingly.
 */
export function useSelectedPhoto(
  photos: readonly ListedPhoto[],
  photoId: string | undefined,
  select: (photoId: string) => void,
): number {
  const lastIndex = useRef(-1);
  const found = photos.findIndex(({ photo }) => photo.id === photoId);
  const index = found < 0 ? (lastIndex.current + photos.length) % photos.length : found;
  const selectedId = photos[index]?.photo.id;
  useEffect(() => {
    lastIndex.current = index;
    if (selectedId !== undefined && selectedId !== photoId) select(selectedId);
  }, [index, selectedId, photoId, select]);
  return index;
}
