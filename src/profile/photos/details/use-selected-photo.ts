import { useEffect, useRef } from 'react';
import type { ListedPhoto } from './list-photos.ts';

/**
 * Where the photo of the address stands. One that was just deleted leaves its place to the next; one that was never there
 * opens the last. The address then follows.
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
