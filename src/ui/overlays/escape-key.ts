import { useLayoutEffect } from 'react';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';

interface OpenLayer {
  readonly close: () => void;
  readonly isInAddress: boolean;
}

/** What is open, the newest last. */
const layers: OpenLayer[] = [];

/** The page's own listeners wait on the window: what is open takes the key before them. */
function handleKey(event: KeyboardEvent) {
  if (event.key !== 'Escape' || event.isComposing) return;
  event.stopPropagation();
  if (closeNewestLayer()) return;
  for (const { close } of layers.filter(({ isInAddress }) => isInAddress)) close();
}

/** Tells whether there was one. A layer that the address knows is left to the way back through the history. */
export function closeNewestLayer(): boolean {
  const newest = layers.at(-1);
  if (!newest || newest.isInAddress) return false;
  newest.close();
  return true;
}

/** While the component is shown, Escape belongs to it and to nobody below. Layers of the address leave together. */
export function useEscape(close: (() => void) | undefined, { isInAddress = false } = {}): void {
  const callClose = useStableCallback(() => close?.());
  useLayoutEffect(() => {
    const layer = { close: callClose, isInAddress };
    if (layers.length === 0) document.addEventListener('keydown', handleKey);
    layers.push(layer);
    return () => {
      layers.splice(layers.indexOf(layer), 1);
      if (layers.length === 0) document.removeEventListener('keydown', handleKey);
    };
  }, [callClose, isInAddress]);
}
