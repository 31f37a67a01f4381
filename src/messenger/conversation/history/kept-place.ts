import { useContext, useLayoutEffect, useState } from 'react';
import { memberMemory } from '#core/storage/member-memory.ts';
import type { HeldRow } from '#ui/lists/reading-place.ts';
import { RouterContext } from '#ui/router/router-context.ts';

type PlaceReader = () => HeldRow | undefined;

/** The place in the conversation that is shown, by its screen. */
const places = memberMemory(new Map<string, PlaceReader>());

/**
 * Keeps the place in a conversation when the window's layout changes, which draws all of the screen anew. Returns
 * undefined when the conversation has just been opened.
 */
export function useKeptPlace(conversation: string, readPlace: PlaceReader): { readonly row?: HeldRow } | undefined {
  const screenKey = useContext(RouterContext)?.screenKey;
  const name = `${screenKey} ${conversation}`;
  const [kept] = useState(() => {
    // The old list is still there when the new one is drawn in its place.
    const read = places.get(name);
    return read && { row: read() };
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each list tells its own place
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
