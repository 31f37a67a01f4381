import { useEffect, useReducer, useRef } from 'react';
import { ListRest } from './list-rest.ts';

interface Row {
  readonly key?: string | number;
}

const isSame = (row: Row, other: Row | undefined) => row === other || (row.key !== undefined && row.key === other?.key);

/**
 * Returns the rows that a list may show. While the member presses or scrolls the list, these are the previous rows if
 * the new ones would move what the member aims at. Changes within a row and new rows at the end are always shown.
 */
export function useRestingRows<Item extends Row>(
  rows: readonly Item[],
  findScroller: () => HTMLElement,
  /** The element that scrolls the list. Null until it is mounted, undefined if the list scrolls by itself. */
  scrollParent: HTMLElement | null | undefined,
) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const rest = useRef<ListRest>(undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: `findScroller` is a new function in every render
  useEffect(() => {
    if (scrollParent === null) return;
    rest.current = new ListRest(findScroller(), redraw);
    return () => rest.current?.dispose();
  }, [scrollParent]);

  const shown = useRef(rows);
  const mustWait = rest.current?.isPressed || rest.current?.isScrolling;
  if (!mustWait || shown.current.every((row, index) => isSame(row, rows[index]))) shown.current = rows;

  return { rows: shown.current, keepPressed: () => rest.current?.keepPressed() };
}
