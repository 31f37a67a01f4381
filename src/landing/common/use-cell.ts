import { useLayoutEffect, useState } from 'preact/hooks';
import type { Cell } from './cell.ts';

/** Gives a cell's value and draws the component anew when it changes. */
export function useCell<Value>(cell: Cell<Value>): Value {
  const [, notice] = useState(cell.value);
  useLayoutEffect(() => {
    const look = () => notice(() => cell.value);
    look();
    return cell.subscribe(look);
  }, [cell]);
  return cell.value;
}
