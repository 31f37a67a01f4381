import { isSameLayer } from '../views/layer-order.ts';
import type { VisibleView } from '../views/visible-view.ts';

/** A view that is shown as an overlay, or that is just closing. */
export interface DisplayedOverlay {
  /** Identifies the overlay for as long as it is shown. If it changed, the content would be mounted again. */
  readonly id: string;
  readonly visibleView: VisibleView;
  readonly hide: boolean;
  readonly addedAt: number;
}

/**
 * Returns the overlays to render, lowest first. Overlays that are closing keep their position. If one of them is opened
 * again, it is reused.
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
