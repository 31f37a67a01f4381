import { useEffect, useState } from 'react';
import type { ListedPhoto } from './list-photos.ts';

/**
 * Returns the index of the selected photo, and a function that selects another one. The address names the photo to begin
 * with and follows the selection. It doesn't say which one is selected, because a photo can be listed twice: as the
 * profile picture and in an album. If the selected photo was deleted, the next one is selected; if the one in the
 * address is unknown, the last one.
 */
export function useSelectedPhoto(
  photos: readonly ListedPhoto[],
  photoId: string | undefined,
  updateAddress: (photoId: string) => void,
): [selectedIndex: number, select: (index: number) => void] {
  const [selected, setSelected] = useState({ index: -1, id: photoId, address: photoId });
  const hasNewAddress = photoId !== selected.address;
  const index = findPlace(photos, hasNewAddress ? photoId : selected.id, selected.index);
  const id = photos[index]?.photo.id;
  useEffect(() => {
    setSelected({ index, id, address: photoId });
    if (id !== undefined && id !== photoId) updateAddress(id);
  }, [index, id, photoId, updateAddress]);
  return [index, next => setSelected({ index: next, id: photos[next]?.photo.id, address: photoId })];
}

function findPlace(photos: readonly ListedPhoto[], id: string | undefined, before: number): number {
  const isAt = (index: number) => photos[index]?.photo.id === id;
  const found = isAt(before) ? before : photos.findIndex((_, index) => isAt(index));
  return found < 0 ? (before + photos.length) % photos.length : found;
}
