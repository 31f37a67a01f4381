import type { ProfileAlbumInfo } from '../../view/profile-data.ts';

interface AlbumPhotoBarProps {
  userId: string;
  photos: ProfileAlbumInfo['albumPhotos'];
}

/** The newest photos in one row, at the top of the details. */
export function AlbumPhotoBar(_props: AlbumPhotoBarProps) {
  return null;
}
