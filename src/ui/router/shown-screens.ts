import { equalToDepth, shallowEqual } from '#core/foundation/equal-to-depth.ts';
import type { HistoryEntry } from './history-plugin.ts';

/** One screen as a column draws it: those of the stack, and for a moment those that have just left it. */
export interface ShownScreen {
  readonly entry: HistoryEntry;
  /** Higher ones cover lower ones. */
  readonly position: number;
  readonly isCovered: boolean;
  readonly isLeaving: boolean;
  readonly slidesIn: boolean;
}

/**
 * Leads the shown screens over to a new stack. Each keeps its place in the list for as long as it lives: moving its
 * element within the page would lose what is scrolled inside it. Whatever says the same stays the same object, so
 * that a stack read anew from the address draws no screen again.
 */
export function showStack(shown: readonly ShownScreen[], stack: readonly HistoryEntry[]): readonly ShownScreen[] {
  const entries = new Map(stack.map(entry => [entry.key, entry]));
  const order = placeLeavingScreens(shown, stack);
  const topPosition = order.lastIndexOf(stack.at(-1)?.key ?? '');

  const show = (entry: HistoryEntry, known?: ShownScreen): ShownScreen => {
    const position = order.indexOf(entry.key);
    const isLeaving = !entries.has(entry.key);
    const isCovered = isLeaving ? position < order.length - 1 : position < topPosition;
    const slidesIn = known ? known.slidesIn : shown.length > 0 && position > 0 && !isCovered;
    const screen = { entry, position, isCovered, isLeaving, slidesIn };
    return known && shallowEqual(known, screen) ? known : screen;
  };

  const known = new Set(shown.map(screen => screen.entry.key));
  return [
    ...shown
      .filter(screen => order.includes(screen.entry.key))
      .map(screen => show(keepEqual(screen.entry, entries.get(screen.entry.key)), screen)),
    ...stack.filter(entry => !known.has(entry.key)).map(entry => show(entry)),
  ];
}

export function dropLeavingScreens(shown: readonly ShownScreen[]): readonly ShownScreen[] {
  return shown.filter(screen => !screen.isLeaving);
}

/** The keys from bottom to top. What left the stack stays above what it stood on; what stood on nothing is gone. */
function placeLeavingScreens(shown: readonly ShownScreen[], stack: readonly HistoryEntry[]): string[] {
  const order = stack.map(entry => entry.key);
  let below: string | undefined;
  for (const { entry } of shown.toSorted((a, b) => a.position - b.position)) {
    if (!order.includes(entry.key)) {
      if (below === undefined) continue;
      order.splice(order.indexOf(below) + 1, 0, entry.key);
    }
    below = entry.key;
  }
  return order;
}

const keepEqual = (known: HistoryEntry, next = known) => (equalToDepth(known, next, { params: 3 }) ? known : next);
