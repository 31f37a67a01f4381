import { isSameLayer } from '../views/layer-order.ts';
import type { VisibleView } from '../views/visible-view.ts';

/** An overlay view on the screen: open, or on its way out. */
export interface DisplayedOverlay {
  /** Stays as long as the overlay does: with another one its screen would be built anew. */
  readonly id: string;
  readonly visibleView: VisibleView;
  readonly hide: boolean;
  readonly addedAt: number;
}

/**
 * Puts the views that are open in their order, the lowest first. Those that have closed leave in peace from where they
 * were, and one that returns meanwhile is taken back.
 */
export function mergeDisplayedOverlays(
  displayed: readonly DisplayedOverlay[],
  current: readonly VisibleView[],
  show: (visibleView: VisibleView) => DisplayedOverlay,
): readonly DisplayedOverlay[] {
  if (displayed.length === 0 && current.length === 0) return displayed;
  const merged = current.map(visibleView => {
    const shown = displayed.find(overlay => isSameLayer(overlay.visibleView, visibleView));
    return shown ? { ...shown, visibleView, hide: false } : show(visibleView);
  });
  displayed.forEach((overlay, index) => {
    if (merged.some(({ id }) => id === overlay.id)) return;
    const below = merged.findIndex(({ id }) => id === displayed[index - 1]?.id);
    merged.splice(below + 1, 0, { ...overlay, hide: true });
  });
  return merged;
}
