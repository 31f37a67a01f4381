/** A row and its position, in px from the upper edge of the list. */
export interface SeenRow {
  readonly row: HTMLElement;
  readonly top: number;
  readonly height: number;
}

/** Binary search for the first matching element. All elements after it must match as well. */
function findFirstIndex(elements: HTMLCollection, matches: (element: Element) => boolean): number {
  let low = 0;
  let high = elements.length;
  while (low < high) {
    const middle = (low + high) >> 1;
    if (matches(elements[middle]!)) high = middle;
    else low = middle + 1;
  }
  return low;
}

/**
 * Whether the browser has laid out the rows of a block. It only does so near the visible area; elsewhere their
 * positions are meaningless. Browsers that can't tell, such as Safari before 17.4, lay out all blocks.
 */
const isPrepared = ({ firstElementChild: row }: Element) =>
  row !== null && (row.checkVisibility?.({ contentVisibilityAuto: true }) ?? true);

/** Returns the visible rows. Only measures a few elements, however long the list is. */
export function findRowsInView(scroller: Element, blocks: Element): SeenRow[] {
  const view = scroller.getBoundingClientRect();
  const seen: SeenRow[] = [];
  const { children } = blocks;
  let index = findFirstIndex(children, block => block.getBoundingClientRect().bottom > view.top);
  for (; index < children.length; index++) {
    const block = children[index]!;
    if (block.getBoundingClientRect().top >= view.bottom) break;
    if (!isPrepared(block)) continue;
    for (const row of block.children) {
      const { top, bottom, height } = row.getBoundingClientRect();
      if (top >= view.bottom) break;
      if (bottom > view.top) seen.push({ row: row as HTMLElement, top: top - view.top, height });
    }
  }
  return seen;
}
