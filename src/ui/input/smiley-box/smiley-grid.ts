/** All in px. */
export const smileyCellSize = 52;
export const smileyGridGap = 8;
export const smileyGridPadding = 12;

export interface SmileyGrid {
  readonly smileysPerRow: number;
  /** From the first smiley's edge to the last one's. */
  readonly width: number;
}

/** As many smileys as fit beside each other. Nothing where not even one does, or before the box has a width. */
export function fitSmileyGrid(boxWidth: number): SmileyGrid | undefined {
  const room = boxWidth - 2 * smileyGridPadding;
  const step = smileyCellSize + smileyGridGap;
  const fitting = Math.floor(room / step);
  // The last one needs no gap behind it, and may take a little of the padding.
  const smileysPerRow = (fitting + 1) * step - 2 * smileyGridGap <= room ? fitting + 1 : fitting;
  return smileysPerRow > 0 ? { smileysPerRow, width: smileysPerRow * step - smileyGridGap } : undefined;
}
