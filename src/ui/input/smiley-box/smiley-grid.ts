/** Sizes are in px. */
export const smileyCellSize = 52;
export const smileyGridGap = 8;
export const smileyGridPadding = 12;

export interface SmileyGrid {
  readonly smileysPerRow: number;
  /** From the left edge of the first smiley to the right edge of the last one. */
  readonly width: number;
}

/**
 * Returns how many smileys fit into a row. Undefined if there is no room for even one, or if the box hasn't been
 * measured yet.
 */
export function fitSmileyGrid(boxWidth: number): SmileyGrid | undefined {
  const availableWidth = boxWidth - 2 * smileyGridPadding;
  const step = smileyCellSize + smileyGridGap;
  const fitting = Math.floor(availableWidth / step);
  // The last smiley needs no gap after it and may extend a little into the padding.
  const smileysPerRow = (fitting + 1) * step - 2 * smileyGridGap <= availableWidth ? fitting + 1 : fitting;
  return smileysPerRow > 0 ? { smileysPerRow, width: smileysPerRow * step - smileyGridGap } : undefined;
}
