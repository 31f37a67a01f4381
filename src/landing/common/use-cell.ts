import { useLayoutEffect, useState } from 'preact/hooks';
import type { Cell } from './cell.ts';

/** Returns a cell's value, and renders the component again when it changes. */
export function useCell<Value>(cell: Cell<Value>): Value {
  const [, setShownValue] = useState(cell.value);
  useLayoutEffect(() => {
    const update = () => setShownValue(() => cell.value);
    update();
    return cell.subscribe(update);
  }, [cell]);
  return cell.value;
}
