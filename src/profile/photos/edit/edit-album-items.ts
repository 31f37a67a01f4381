import type { Album, AlbumDetailPhoto } from '../album-info.ts';
import { chunkPhotoRows, photoSize, photoSpacing } from '../tiles/chunk-photo-rows.ts';
import type { UploadingPhoto } from '../upload/album-photo-upload-service.ts';

export type EditTile =
  | { readonly photo: AlbumDetailPhoto; readonly album: Album }
  | { readonly uploading: UploadingPhoto }
  /** The id of the album that the tile adds photos to. */
  | { readonly addTo: string };

/** A row of the list. All heights are known, in px. */
export type EditAlbumItem = { readonly key: string; readonly height: number } & (
  | { readonly type: 'profilePhoto' | 'spacer' }
  | { readonly type: 'newAlbum'; readonly position: number }
  | { readonly type: 'header'; readonly album: Album; readonly isFirst: boolean; readonly isLast: boolean }
  | { readonly type: 'row'; readonly tiles: readonly EditTile[] }
);

/** Lists the rows of the editor. A new album can be added before each album and after the last. */
export function listEditAlbumItems(
  albums: readonly Album[],
  uploadingPhotos: readonly UploadingPhoto[],
  listWidth: number,
): readonly EditAlbumItem[] {
  const width = listWidth - 32;
  const spacer = (key: string, height: number): EditAlbumItem => ({ key, type: 'spacer', height });
  const listAlbum = (album: Album, index: number): EditAlbumItem[] => {
    const tiles: EditTile[] = [
      ...album.albumPhotos.map(photo => ({ photo, album })),
      ...uploadingPhotos.filter(({ albumId }) => albumId === album.id).map(uploading => ({ uploading })),
      { addTo: album.id },
    ];
    const rows = chunkPhotoRows(tiles, { width }).flatMap((rowTiles, row): EditAlbumItem[] => {
      const key = `${album.id} ${row}`;
      const item: EditAlbumItem = { key, type: 'row', height: photoSize, tiles: rowTiles };
      return row === 0 ? [item] : [spacer(`${key} above`, photoSpacing), item];
    });
    return [
      { key: `new ${index}`, type: 'newAlbum', height: 18, position: index },
      { key: album.id, type: 'header', height: 68, album, isFirst: index === 0, isLast: index === albums.length - 1 },
      ...rows,
      spacer(`${album.id} below`, 10),
    ];
  };
  return [
    { key: 'profile', type: 'profilePhoto', height: 156 },
    spacer('profile below', 20),
    ...albums.flatMap(listAlbum),
    { key: 'new last', type: 'newAlbum', height: 26, position: albums.length },
  ];
}
