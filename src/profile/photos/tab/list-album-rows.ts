import type { Album, AlbumDetailPhoto } from '../album-info.ts';
import { chunkPhotoRows, photoSize, photoSpacing } from '../tiles/chunk-photo-rows.ts';

/** A row of the list. All heights are known, in px. */
export type AlbumRow = { readonly key: string; readonly height: number } & (
  | { readonly type: 'profilePhoto' | 'spacer' }
  | { readonly type: 'header'; readonly title: string; readonly photoCount: number }
  | {
      readonly type: 'row';
      readonly photos: readonly AlbumDetailPhoto[];
      /** All photos of the album. */
      readonly album: readonly AlbumDetailPhoto[];
    }
);

const spacer = (key: string, height: number): AlbumRow => ({ key, type: 'spacer', height });

interface ListOptions {
  readonly listWidth: number;
  readonly showsProfilePhoto: boolean;
  /** Whether empty albums are listed, too. Only their owner sees them. */
  readonly showsEmptyAlbums: boolean;
}

/** Each album's title with its photos below it. */
export function listAlbumRows(albums: readonly Album[], options: ListOptions): readonly AlbumRow[] {
  const width = options.listWidth - 32;
  const listAlbum = ({ id, title, albumPhotos }: Album): AlbumRow[] => [
    { key: id, type: 'header', height: 44, title, photoCount: albumPhotos.length },
    ...chunkPhotoRows(albumPhotos, { width }).flatMap((photos, row): AlbumRow[] => {
      const key = `${id} ${row}`;
      const item: AlbumRow = { key, type: 'row', height: photoSize, photos, album: albumPhotos };
      return row === 0 ? [item] : [spacer(`${key} above`, photoSpacing), item];
    }),
    spacer(`${id} below`, 20),
  ];
  const profilePhoto: AlbumRow[] = [{ key: 'profile', type: 'profilePhoto', height: 156 }, spacer('profile below', 20)];
  const shownAlbums = albums.filter(({ albumPhotos }) => options.showsEmptyAlbums || albumPhotos.length > 0);
  return [...(options.showsProfilePhoto ? profilePhoto : []), ...shownAlbums.flatMap(listAlbum)];
}
