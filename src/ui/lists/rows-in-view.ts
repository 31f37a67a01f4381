/** A row and where it stands, in px from the list's upper edge. */
export interface SeenRow {
  readonly row: HTMLElement;
  readonly top: number;
  readonly height: number;
}

/** The first element for which the answer is yes. Once it is yes, it stays so for all that follow. */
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
 * The browser prepares blocks only near the view; until then their rows stand anywhere. One that can't tell, like Safari
 * before 17.4, prepares all of them.
 */
const isPrepared = ({ firstElementChild: row }: Element) =>
  row !== null && (row.checkVisibility?.({ contentVisibilityAuto: true }) ?? true);

/** Few elements are measured, however long the list is. */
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
