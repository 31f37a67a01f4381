import type { VisibleView } from '../views/visible-view.ts';

/** An overlay view on the screen: open, or on its way out. */
export interface DisplayedOverlay {
  /** Stays as long as the overlay does: with another one its screen would be built anew. */
  readonly id: string;
  readonly visibleView: VisibleView;
  readonly hide: boolean;
  readonly addedAt: number;
}

/** Lets the views that have closed leave in peace, and takes back one that returns meanwhile. */
export function mergeDisplayedOverlays(
  displayed: readonly DisplayedOverlay[],
  current: readonly VisibleView[],
  show: (visibleView: VisibleView) => DisplayedOverlay,
): readonly DisplayedOverlay[] {
  if (displayed.length === 0 && current.length === 0) return displayed;
  const waiting = [...current];
  const staying = displayed.map(overlay => {
    const index = waiting.findIndex(view => isSameOverlay(view, overlay.visibleView));
    const [visibleView] = index < 0 ? [] : waiting.splice(index, 1);
    return visibleView ? { ...overlay, visibleView, hide: false } : { ...overlay, hide: true };
  });
  return [...staying, ...waiting.map(show)];
}

const isSameOverlay = (view: VisibleView, displayed: VisibleView) =>
  view.viewConfig.allowMultipleOverlays ? view.equals(displayed) : view.id === displayed.id;
