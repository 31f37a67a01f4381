/** How many rows are drawn at first, and with each step towards the older ones. */
export const rowStep = 30;

export interface DockedListItem {
  /** Stays the same for as long as the item is in the list. */
  readonly uniqueKey: string;
}

const findItem = (items: readonly DockedListItem[], key: string | undefined) =>
  items.findIndex(({ uniqueKey }) => uniqueKey === key);

/**
 * The first drawn item of a list that hangs at its bottom. Counted is from the item that was the newest when the list
 * was made: what arrives later is drawn as well, and pushes no older one out.
 */
export function findFirstDrawn(items: readonly DockedListItem[], count: number, newestAtStart: string | undefined) {
  return Math.max(0, findItem(items, newestAtStart) + 1 - count);
}

/** How many rows it takes to have this item among them, with some before it. */
export function countUpTo(items: readonly DockedListItem[], key: string | undefined): number {
  const index = findItem(items, key);
  return index < 0 ? 0 : Math.min(items.length - index + rowStep, items.length);
}
