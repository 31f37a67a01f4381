import type { ProfileAlbumInfo } from '../../view/profile-data.ts';
import type { AlbumDetailPhoto } from '../album-info.ts';

/** A photo with the texts that are shown below it. */
export interface ListedPhoto {
  readonly photo: AlbumDetailPhoto;
  readonly albumTitle: string;
  /** The place in its album, such as "3/5". Undefined for the profile picture, which is in no album. */
  readonly position?: string;
}

/** Returns all photos of a member in one list, the profile picture first. */
export function listPhotos({ albumProfilePhoto, albums }: ProfileAlbumInfo, pictureTitle: string): ListedPhoto[] {
  const inAlbums = albums.flatMap(({ title, albumPhotos }) =>
    albumPhotos.map((photo, index) => ({
      photo,
      albumTitle: title,
      position: `${index + 1}/${albumPhotos.length}`,
    })),
  );
  return albumProfilePhoto ? [{ photo: albumProfilePhoto, albumTitle: pictureTitle }, ...inAlbums] : inAlbums;
}
