import { createContext, type ReactNode, use, useEffect, useState } from 'react';
import { EventEmitter } from '#core/foundation/event-emitter.ts';

/** Remembers which row of a list was swiped last. */
class SwipedRow {
  private id: string | undefined;
  readonly changed = new EventEmitter<[string | undefined]>();

  set(id: string | undefined): void {
    if (id === this.id) return;
    this.id = id;
    this.changed.emit(id);
  }
}

const SwipeContext = createContext<SwipedRow | undefined>(undefined);

/** Keeps at most one row of a list swiped open. */
export function SwipeGroup({ children }: { children: ReactNode }) {
  const [swipedRow] = useState(() => new SwipedRow());
  return <SwipeContext value={swipedRow}>{children}</SwipeContext>;
}

/** Returns the function that a row must call when it is swiped. `close` is called when another row is swiped. */
export function useSwipeGroup(swipeId: string | undefined, close: () => void) {
  const swipedRow = use(SwipeContext);
  useEffect(() => {
    const subscription = swipedRow?.changed.sub(id => id !== swipeId && close());
    return () => subscription?.dispose();
  }, [swipedRow, swipeId, close]);
  return () => swipedRow?.set(swipeId);
}
