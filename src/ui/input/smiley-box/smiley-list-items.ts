/*
 * Turns a section of smiley ids into flat items for a virtual list: a header, followed by one item
 * per row, each with a height known in advance. Real rows need both loaded ids and a measured
 * grid.
 */
import type { VirtualListItem } from '#ui/lists/virtual-list.tsx';
import { type SmileyGrid, smileyCellSize, smileyGridGap } from './smiley-grid.ts';

export interface SmileySection {
  readonly header: string;
  readonly smileyIds: readonly string[];
  /** Shows placeholders instead of smileys. */
  readonly isLoading: boolean;
}

export type SmileyListItem = VirtualListItem &
  (
    | { readonly type: 'Header'; readonly text: string }
    | { readonly type: 'SmileyRow'; readonly smileyIds: readonly string[] }
    | { readonly type: 'SmileyRowSkeleton'; readonly smileyCount: number }
    | { readonly type: 'SmileyTradeButton' }
  );

const headerHeight = 20;
const rowHeight = smileyCellSize + smileyGridGap;
/**
 * Used for the number of placeholder rows, and also for the placeholders in each row while the
 * grid is unknown.
 */
const skeletonCount = 10;

/**
 * Returns the rows below the header of a section. They are placeholders while the smileys are loading or the box hasn't
 * been measured.
 */
export function createSectionItems(
  { header, smileyIds, isLoading }: SmileySection,
  grid: SmileyGrid | undefined,
): SmileyListItem[] {
  // A loaded section without smileys gives an empty array, not undefined, so only its header
  // remains and no placeholders appear.
  const rows = grid && !isLoading ? splitIntoRows(smileyIds, grid.smileysPerRow) : undefined;
  return [
    { type: 'Header', key: header, height: headerHeight, text: header },
    ...(rows ?? Array.from({ length: skeletonCount }, () => undefined)).map(
      (row, index): SmileyListItem => ({
        key: `${header} ${index}`,
        height: rowHeight,
        ...(row
          ? { type: 'SmileyRow', smileyIds: row }
          : { type: 'SmileyRowSkeleton', smileyCount: grid?.smileysPerRow ?? skeletonCount }),
      }),
    ),
  ];
}

function splitIntoRows(smileyIds: readonly string[], smileysPerRow: number): string[][] {
  const rowCount = Math.ceil(smileyIds.length / smileysPerRow);
  // The last row may be shorter: 8 ids at 6 per row give rows of 6 and 2.
  return Array.from({ length: rowCount }, (_, row) => smileyIds.slice(row * smileysPerRow, (row + 1) * smileysPerRow));
}
