interface AlbumPicture {
  readonly id: string;
  readonly url: string;
}

interface AlbumList {
  readonly albums?: readonly { readonly photos: readonly AlbumPicture[] }[];
}

/** The pictures of all albums in their order. Without an answer there are none. */
export async function fetchAlbumPictures(url: string): Promise<readonly AlbumPicture[]> {
  try {
    const list: AlbumList | null = await (await fetch(url)).json();
    return list?.albums?.flatMap(({ photos }) => photos) ?? [];
  } catch (error) {
    console.warn('The list of album pictures could not be read:', error);
    return [];
  }
}
