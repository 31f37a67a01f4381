import { onlyRecords } from '#core/foundation/lists.ts';

export interface AlbumPicture {
  readonly id: string;
  readonly url: string;
}

interface AlbumList {
  readonly albums?: readonly { readonly photos: readonly AlbumPicture[] }[];
}

/** Reads the lists of album pictures, which lie beside the API. */
export class AlbumPicturesService {
  /** The pictures of all albums in their order. Without an answer there are none. */
  async getAlbumPictureUrls(url: string): Promise<readonly AlbumPicture[]> {
    try {
      const list: AlbumList | null = await (await fetch(url)).json();
      return onlyRecords(list?.albums ?? []).flatMap(({ photos }) => onlyRecords(photos));
    } catch (error) {
      console.warn('The list of album pictures could not be read:', error);
      return [];
    }
  }
}
