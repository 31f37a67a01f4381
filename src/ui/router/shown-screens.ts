import { equalToDepth, shallowEqual } from '#core/foundation/equal-to-depth.ts';
import type { HistoryEntry } from './history-plugin.ts';

/** A screen that is currently rendered: either part of the stack, or just leaving it. */
export interface ShownScreen {
  readonly entry: HistoryEntry;
  /** Screens with a higher position cover those with a lower one. */
  readonly position: number;
  readonly isCovered: boolean;
  readonly isLeaving: boolean;
  readonly slidesIn: boolean;
}

/**
 * Returns the screens to render for a new stack. A screen keeps its index in the list for as long as it is rendered,
 * because moving its element would reset its scroll positions. Unchanged screens stay the same objects, so that reading
 * the stack from the URL again doesn't render them.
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

/**
 * Returns the keys from bottom to top. A leaving screen stays above the screen that it covered. If there was none, it
 * is removed at once.
 */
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
