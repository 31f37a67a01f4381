import { useEffect, useRef } from 'react';
import type { ListedPhoto } from './list-photos.ts';

/**
 * Returns the place of the photo that the address names. After a deletion that is the next photo; for an unknown photo
 * it is the last one. The address then follows.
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
