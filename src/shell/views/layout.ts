import type { ScreenWidth, ViewConfig } from '#core/modules/view-config.ts';
import { ViewPosition } from '#core/modules/view-config.ts';
import type { ViewId } from '#core/modules/view-id.ts';
import { isStackedWidth } from '#core/screen/screen-classes.ts';
import type { VisibleView } from './visible-view.ts';

/** The places beside each other; narrow windows have only Main. */
export type LayoutSlot = 'Side' | 'Main';

export interface LaidOutView {
  readonly visibleView: VisibleView;
  readonly position: LayoutSlot;
}

interface LayoutContent {
  readonly viewsByPosition: Readonly<Partial<Record<LayoutSlot, VisibleView>>>;
  /** Views that always lie over the others, in the order of the address. */
  readonly overlays: readonly VisibleView[];
  /** Views for the side that a narrow window shows as layers. */
  readonly additionalOverlays: readonly VisibleView[];
  /** Both of these, the lowest first. */
  readonly layers: readonly VisibleView[];
  /** Views that stay mounted, whether they are shown or not, by `persistIndex`. */
  readonly persistedViewsByPosition: Readonly<Record<LayoutSlot, readonly VisibleView[]>>;
}

/** What stands where. Immutable. */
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

  /** The views of the address: Main, Side, then those above. */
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

  /** Open views are the same objects while nothing has changed in them. */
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

/** One rule for views that are shown, kept or waiting: a side view stands at the side where there is one. */
export function slotOf({ position }: ViewConfig, width: ScreenWidth): LayoutSlot {
  return position === ViewPosition.Side && !isStackedWidth(width) ? 'Side' : 'Main';
}
