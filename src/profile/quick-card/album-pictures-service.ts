import { onlyRecords } from '#core/foundation/lists.ts';

export interface AlbumPicture {
  readonly id: string;
  readonly url: string;
}

interface AlbumList {
  readonly albums?: readonly { readonly photos: readonly AlbumPicture[] }[];
}

/** Loads the lists of album pictures, which are plain JSON files outside the API. */
export class AlbumPicturesService {
  /** Returns the pictures of all albums in their order, or an empty list if it can't be read. */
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
