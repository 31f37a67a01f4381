import { type RefObject, useContext, useLayoutEffect, useState } from 'react';
import { memberMemory } from '#core/storage/member-memory.ts';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';
import type { DockedListHandle } from '#ui/lists/docked-list.tsx';
import type { HeldRow } from '#ui/lists/reading-place.ts';
import { RouterContext } from '#ui/router/router-context.ts';
import type { HistoryItem } from './history-items.ts';

type PlaceReader = () => HeldRow | undefined;

/** Functions that return the current scroll position, by screen and conversation. */
const places = memberMemory(new Map<string, PlaceReader>());

/**
 * Keeps the scroll position of a conversation when the member leaves its screen for another view, or when the window's
 * layout changes, which renders a new screen. Returns undefined if the conversation was just opened. There is no row if
 * it was left at its end.
 */
export function useStoredPosition(
  conversation: string,
  list: RefObject<DockedListHandle | null>,
  items: readonly HistoryItem[],
): { readonly row?: HeldRow } | undefined {
  const readPlace = useStableCallback(() => {
    const place = list.current?.getPlace();
    const index = items.findIndex(({ type, uniqueKey }) => type === 'unreadDivider' && uniqueKey === place?.uniqueKey);
    if (!place || index < 0) return place;
    // All messages will have been read by then, so the divider will be gone.
    return { ...place, uniqueKey: items[index + 1]!.uniqueKey };
  });
  const screenKey = useContext(RouterContext)?.screenKey;
  const name = `${screenKey} ${conversation}`;
  const [kept] = useState(() => {
    // The old list still exists at this point.
    const read = places.get(name);
    return read && { row: read() };
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each list registers its own function
  useLayoutEffect(() => {
    if (!screenKey) return;
    places.clear();
    places.set(name, readPlace);
    return () => {
      const lastPlace = readPlace();
      if (places.get(name) === readPlace) places.set(name, () => lastPlace);
    };
  }, [name]);
  return kept;
}
