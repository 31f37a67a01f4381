import { createContext } from 'react';
import { ZIndexLayer } from '#ui/theme/tokens.ts';
import type { OverlayEntry } from './overlay-handle.tsx';

/** The `z-index` of the layer around a component. */
export const LayerHeightContext = createContext<number>(ZIndexLayer.OVERLAY);

/**
 * Returns the `z-index` of each layer. Later layers are on top, unless their own `zIndex` places them below others.
 * Dialogs use the `z-index` `MODAL`, so all layers opened after a dialog start there. With equal values, the browser
 * draws the later one on top.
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
