import { useEffect, useReducer, useRef } from 'react';
import { ListRest } from './list-rest.ts';

interface Row {
  readonly key?: string | number;
}

const isSame = (row: Row, other: Row | undefined) => row === other || (row.key !== undefined && row.key === other?.key);

/**
 * Returns the rows that a list may show: the given ones, or those before while the member presses or scrolls the list and
 * what they aim at would move. Rows may always change in themselves, and be added at the end.
 */
export function useRestingRows<Item extends Row>(
  rows: readonly Item[],
  findScroller: () => HTMLElement,
  /** Null until it is there; undefined if the list scrolls by itself. */
  scrollParent: HTMLElement | null | undefined,
) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const rest = useRef<ListRest>(undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the function is made anew with each drawing
  useEffect(() => {
    if (scrollParent === null) return;
    rest.current = new ListRest(findScroller(), redraw);
    return () => rest.current?.dispose();
  }, [scrollParent]);

  const shown = useRef(rows);
  const mustWait = rest.current?.isPressed || rest.current?.isScrolling;
  if (!mustWait || shown.current.every((row, index) => isSame(row, rows[index]))) shown.current = rows;

  const keepPressed = () => {
    if (rest.current?.isPressed) rest.current.keepPressed();
  };
  return { rows: shown.current, keepPressed };
}
