/** The size of photos in an album and the space between them, in px. */
export const photoSize = 104;
export const photoSpacing = 8;

interface TileSizes {
  /** The width of the row. */
  readonly width: number;
  readonly size?: number;
  readonly spacing?: number;
}

/** Returns the number of tiles that fit into a row. */
export const countTilesPerRow = ({ width, size = photoSize, spacing = photoSpacing }: TileSizes) =>
  Math.floor((width + spacing) / (size + spacing));

/** Splits the tiles of an album into rows. Returns no rows if not even one tile fits. */
export function chunkPhotoRows<TTile>(tiles: readonly TTile[], sizes: TileSizes): readonly (readonly TTile[])[] {
  const perRow = countTilesPerRow(sizes);
  if (perRow < 1) return [];
  return Array.from({ length: Math.ceil(tiles.length / perRow) }, (_, row) =>
    tiles.slice(row * perRow, (row + 1) * perRow),
  );
}
