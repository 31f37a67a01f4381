import { useLayoutEffect, useState } from 'preact/hooks';
import type { Cell } from './cell.ts';

/** Returns a cell's value, and renders the component again when it changes. */
export function useCell<Value>(cell: Cell<Value>): Value {
  const [, notice] = useState(cell.value);
  useLayoutEffect(() => {
    const look = () => notice(() => cell.value);
    look();
    return cell.subscribe(look);
  }, [cell]);
  return cell.value;
}
