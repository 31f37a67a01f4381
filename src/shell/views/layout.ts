import type { ScreenWidth, ViewConfig } from '#core/modules/view-config.ts';
import { ViewPosition } from '#core/modules/view-config.ts';
import type { ViewId } from '#core/modules/view-id.ts';
import { isStackedWidth } from '#core/screen/screen-classes.ts';
import type { VisibleView } from './visible-view.ts';

/** The slots side by side. Narrow windows only have "Main". */
export type LayoutSlot = 'Side' | 'Main';

export interface LaidOutView {
  readonly visibleView: VisibleView;
  readonly position: LayoutSlot;
}

interface LayoutContent {
  readonly viewsByPosition: Readonly<Partial<Record<LayoutSlot, VisibleView>>>;
  /** Views that are always shown above the others, in the order of the URL. */
  readonly overlays: readonly VisibleView[];
  /** Side views that a narrow window shows as layers. */
  readonly additionalOverlays: readonly VisibleView[];
  /** `overlays` and `additionalOverlays` together, lowest first. */
  readonly layers: readonly VisibleView[];
  /** Views that stay mounted even when they aren't visible, sorted by `persistIndex`. */
  readonly persistedViewsByPosition: Readonly<Record<LayoutSlot, readonly VisibleView[]>>;
}

/** The arrangement of all open views. Immutable. */
export class Layout {
  static readonly empty = new Layout({
    viewsByPosition: {},
    overlays: [],
    additionalOverlays: [],
    layers: [],
    persistedViewsByPosition: { Main: [], Side: [] },
  });

  constructor(private readonly content: LayoutContent) {}

  get overlays() {
    return this.content.overlays;
  }

  get additionalOverlays() {
    return this.content.additionalOverlays;
  }

  get layers() {
    return this.content.layers;
  }

  /** The views in the URL: "Main", "Side", then the overlays. */
  get visibleViews(): readonly VisibleView[] {
    const { Main, Side } = this.content.viewsByPosition;
    return [Main, Side, ...this.overlays].filter(view => view !== undefined);
  }

  getView(slot: LayoutSlot): VisibleView | undefined {
    return this.content.viewsByPosition[slot];
  }

  getPersistedViews(slot: LayoutSlot): readonly VisibleView[] {
    return this.content.persistedViewsByPosition[slot];
  }

  find(visibleView: VisibleView): readonly LaidOutView[] {
    return (['Main', 'Side'] as const)
      .filter(slot => this.getView(slot) === visibleView)
      .map(position => ({ visibleView, position }));
  }

  isViewActive(viewId: ViewId, slot: LayoutSlot): boolean {
    return this.getView(slot)?.id === viewId.id;
  }

  isViewPersisted(viewId: ViewId, slot: LayoutSlot): boolean {
    return this.getPersistedViews(slot).some(view => view.id === viewId.id);
  }

  isViewInBackground(viewId: ViewId, slot: LayoutSlot): boolean {
    return this.isViewPersisted(viewId, slot) && !this.isViewActive(viewId, slot);
  }

  /** Compares by identity, because an unchanged view is always the same object. */
  equals(other: Layout): boolean {
    return (
      isSameList(this.visibleViews, other.visibleViews) &&
      this.getView('Side') === other.getView('Side') &&
      isSameList(this.layers, other.layers) &&
      isSameList(this.getPersistedViews('Main'), other.getPersistedViews('Main')) &&
      isSameList(this.getPersistedViews('Side'), other.getPersistedViews('Side'))
    );
  }
}

const isSameList = (a: readonly VisibleView[], b: readonly VisibleView[]) =>
  a.length === b.length && a.every((view, index) => view === b[index]);

/**
 * Returns the slot of a view, whether it is visible or in the background. Side views use the "Side" slot if the window
 * has one.
 */
export function slotOf({ position }: ViewConfig, width: ScreenWidth): LayoutSlot {
  return position === ViewPosition.Side && !isStackedWidth(width) ? 'Side' : 'Main';
}
