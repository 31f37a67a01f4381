import { createContext } from 'react';
import { ZIndexLayer } from '#ui/theme/tokens.ts';
import type { OverlayEntry } from './overlay-handle.tsx';

/** The `z-index` of the layer around a component. */
export const LayerHeightContext = createContext<number>(ZIndexLayer.OVERLAY);

/**
 * Gives each layer its height: what was opened later lies on top. Only a layer whose own order says so comes back below
 * others. Dialogs draw themselves at `MODAL`, so whatever is opened after one starts there; among equals the page shows
 * the later one on top.
 */
export function getLayerHeights(layers: readonly Pick<OverlayEntry, 'zIndex'>[]): readonly number[] {
  let lowest: number = ZIndexLayer.OVERLAY;
  let highestOrder = 0;
  return layers.map(({ zIndex: order }) => {
    if (order !== undefined && order < highestOrder) return order;
    const height = Math.max(lowest, order ?? 0);
    lowest = order === undefined ? Math.max(height, ZIndexLayer.MODAL) : height;
    highestOrder = Math.max(highestOrder, order ?? 0);
    return height;
  });
}
