/*
 * Builds a `Layout` in two passes: the open views take their slots first, then default views fill
 * the slots that are still empty. Overlays take no slot and are sorted into layers together with
 * the additional ones. The lists passed in stay unchanged, because sorting works on copies.
 */
import { type ScreenWidth, type ViewConfig, ViewPosition } from '#core/modules/view-config.ts';
import { sortLayers } from './layer-order.ts';
import { Layout, type LayoutSlot, slotOf } from './layout.ts';
import type { VisibleView } from './visible-view.ts';

interface LayoutNeeds {
  readonly views: readonly ViewConfig[];
  /** The open views, in the order of the URL. */
  readonly visibleViews: readonly VisibleView[];
  readonly persistedViews: readonly VisibleView[];
  readonly additionalOverlays: readonly VisibleView[];
  readonly layerOrder: readonly string[];
  readonly screenWidth: ScreenWidth;
  createVisibleView(config: ViewConfig): VisibleView;
}

/** Determines which view is shown in which slot of the window. */
export function computeLayout(needs: LayoutNeeds): Layout {
  const { views, visibleViews, persistedViews, additionalOverlays, layerOrder, screenWidth, createVisibleView } = needs;
  const slots: Partial<Record<LayoutSlot, VisibleView>> = {};
  const overlays: VisibleView[] = [];

  for (const view of visibleViews) {
    if (!fitsScreenWidth(view.viewConfig, screenWidth)) continue;
    // If two views have the same slot, the later one in the URL replaces the earlier one. In a
    // stacked width this also happens to a main and a side view, since both map to "Main".
    if (view.viewConfig.position === ViewPosition.Overlay) overlays.push(view);
    else slots[slotOf(view.viewConfig, screenWidth)] = view;
  }
  for (const config of byDefaultPriority(views)) {
    const slot = slotOf(config, screenWidth);
    // `isDefault` is only called while the slot is empty, so the first default view in order of
    // priority gets it.
    if (!slots[slot] && config.isDefault?.()) slots[slot] = createVisibleView(config);
  }

  const persisted = persistedViews.toSorted((a, b) => persistIndexOf(a) - persistIndexOf(b));
  const persistedIn = (slot: LayoutSlot) => persisted.filter(view => slotOf(view.viewConfig, screenWidth) === slot);
  return new Layout({
    viewsByPosition: slots,
    overlays,
    additionalOverlays,
    layers: sortLayers([...overlays, ...additionalOverlays], layerOrder),
    persistedViewsByPosition: { Main: persistedIn('Main'), Side: persistedIn('Side') },
  });
}

export const fitsScreenWidth = ({ requiredScreenWidths }: ViewConfig, width: ScreenWidth) =>
  !requiredScreenWidths || requiredScreenWidths.includes(width);

const byDefaultPriority = (views: readonly ViewConfig[]) =>
  views.toSorted((a, b) => (b.isDefaultPriority ?? 0) - (a.isDefaultPriority ?? 0));

/**
 * Views without an index come last. A finite number is needed, because `Infinity - Infinity` would
 * give the sort `NaN`.
 */
const persistIndexOf = ({ viewConfig }: VisibleView) => viewConfig.persistIndex ?? Number.MAX_SAFE_INTEGER;
