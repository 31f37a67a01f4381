import { onlyRecords } from '#core/foundation/lists.ts';
import type { ProfileAlbumInfo } from '../view/profile-data.ts';

export type Album = ProfileAlbumInfo['albums'][number];
export type AlbumDetailPhoto = Album['albumPhotos'][number];

const withAlbumPhotos = (info: ProfileAlbumInfo, change: (photos: AlbumDetailPhoto[]) => AlbumDetailPhoto[]) =>
  info.albums.map(album => ({ ...album, albumPhotos: change(album.albumPhotos) }));

export function readAlbumInfo(info: ProfileAlbumInfo): ProfileAlbumInfo {
  const albumProfilePhoto = info.albumProfilePhoto instanceof Object ? info.albumProfilePhoto : null;
  const albums = onlyRecords(info.albums).map(album => ({
    ...album,
    albumPhotos: [...onlyRecords(album.albumPhotos)],
  }));
  return { ...info, albumPhotos: [...onlyRecords(info.albumPhotos)], albums, albumProfilePhoto };
}

/** Returns the albums without these photos. */
export function withoutPhotos(info: ProfileAlbumInfo, photoIds: readonly string[]): ProfileAlbumInfo {
  const remains = ({ id }: { readonly id: string }) => !photoIds.includes(id);
  return {
    ...info,
    albumPhotos: info.albumPhotos.filter(remains),
    albums: withAlbumPhotos(info, photos => photos.filter(remains)),
  };
}

/** Returns the albums with another description of one photo, which may also be the profile picture. */
export function withDescription(
  info: ProfileAlbumInfo,
  photoId: string,
  description: AlbumDetailPhoto['description'],
): ProfileAlbumInfo {
  const describe = <TPhoto extends AlbumDetailPhoto | null>(photo: TPhoto): TPhoto =>
    photo?.id === photoId ? { ...photo, description } : photo;
  return {
    ...info,
    albumProfilePhoto: describe(info.albumProfilePhoto),
    albums: withAlbumPhotos(info, photos => photos.map(describe)),
  };
}

/** Returns the albums in the order of these ids. Albums without an id in the list come last. */
export function inOrder(albums: readonly Album[], ids: readonly string[]): Album[] {
  const placeOf = ({ id }: Album) => (ids.includes(id) ? ids.indexOf(id) : ids.length);
  return albums.toSorted((one, other) => placeOf(one) - placeOf(other));
}
