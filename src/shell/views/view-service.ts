import { action, computed, observableRef } from 'mobx';
import { many } from '#core/container/dependencies.ts';
import { observeEffect, runNamedAction } from '#core/container/reactions.ts';
import { isAnsweringPress } from '#core/environment/press.ts';
import { ComputeCache } from '#core/foundation/caches.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { ScreenWidth, ViewConfig, ViewProvider, ViewState } from '#core/modules/view-config.ts';
import { ViewPosition } from '#core/modules/view-config.ts';
import { ViewId, type ViewOpenRequest } from '#core/modules/view-id.ts';
import { isStackedWidth } from '#core/screen/screen-classes.ts';
import type { ScreenService } from '#core/screen/screen-service.ts';
import { $ScreenService } from '#core/service-ids.ts';
import type { AppLoadingService } from '../app-loading/app-loading-service.ts';
import type { Location } from '../location/location.ts';
import type { LocationService } from '../location/location-service.ts';
import { $AppLoadingService, $LocationService, $LocationToViewsMapping, $ViewProvider } from '../service-ids.ts';
import { computeLayout, fitsScreenWidth } from './compute-layout.ts';
import { describeLayerOrder, isSameLayer, sortLayers } from './layer-order.ts';
import { type LaidOutView, Layout, type LayoutSlot } from './layout.ts';
import {
  getAdditionalOverlays,
  getLayerOrder,
  type LocationToViewsMapping,
  withAdditionalOverlays,
  withLayerOrder,
} from './location-to-views.ts';
import { withOpenedView } from './open-view-list.ts';
import { RegisteredViews } from './registered-views.ts';
import { type LocationUpdateMode, type OpenViewOptions, toPersistedText, VisibleView } from './visible-view.ts';

interface ViewForm {
  readonly config: ViewConfig;
  readonly state: ViewState;
  readonly isLayer?: boolean;
}

/**
 * Opens, closes and finds views. All changes are written into the URL, and the layout follows from the URL and the
 * width of the window. So "back", a pasted URL and `openView` all work the same way.
 */
export class ViewService {
  static readonly inject = [
    $LocationService,
    $ScreenService,
    $LocationToViewsMapping,
    many($ViewProvider),
    $AppLoadingService,
  ] as const;

  readonly dispose = Disposable.fn();

  @observableRef accessor layout = Layout.empty;

  /** The view that `navigateBack` returns to. */
  lastOpenedViewId: ViewId | undefined;

  private readonly registered = new RegisteredViews();
  /** Views that stay mounted when they aren't visible. */
  private readonly persisted = new Map<string, VisibleView>();
  /** Returns the same object for the same state, so that unchanged views aren't rendered again. */
  private readonly views = new ComputeCache<ViewForm, string, VisibleView>(
    ({ config, state, isLayer }) => `${isLayer} ${config.viewId.id} ${toPersistedText(state)}`,
    ({ config, state, isLayer }) => new VisibleView(config, state, this, isLayer),
  );

  constructor(
    private readonly locations: LocationService,
    private readonly screen: ScreenService,
    private readonly mapping: LocationToViewsMapping,
    providers: readonly ViewProvider[],
    private readonly appLoading: AppLoadingService,
  ) {
    for (const provider of providers) provider.registerViews(this.registered);
    for (const config of this.registered.all) {
      if (config.autostartInBackground) this.persisted.set(config.viewId.id, this.getLastOrDefaultView(config));
    }
    this.dispose.track(
      observeEffect({ name: 'Update layout from screenWidth and currentLocation' }, () => {
        // read outside of the action, because reads inside an action aren't tracked
        const { currentLocation } = this.locations;
        const { screenWidth } = this.screen;
        if (this.appLoading.isReady) this.updateLayout(currentLocation, screenWidth);
      }),
    );
  }

  getRegisteredViewConfig(viewId: ViewId): ViewConfig {
    return this.registered.get(viewId);
  }

  get visibleViews(): readonly VisibleView[] {
    return this.layout.visibleViews;
  }

  /** Whether an overlay covers the views in the slots. */
  @computed get isCovered(): boolean {
    return this.layout.overlays.length + this.layout.additionalOverlays.length > 0;
  }

  /**
   * Opens a view, or changes the state of an open one. As the result of a press (`Press.answer`), it is shown above all
   * others: the layers that would cover it are closed.
   */
  openView(request: ViewId | ViewOpenRequest, options: OpenViewOptions = {}): VisibleView {
    const { locationUpdateMode: mode, keepInBackground } = options;
    // a view replaces its own URL to follow a change, not to answer a press
    if (!isAnsweringPress() || mode === 'replace' || keepInBackground) return this.openInPlace(request, options);
    const isLayer = this.getStateForOverlay(toOpenRequest(request).viewId) !== undefined;
    return this.openOnTop(() => (isLayer ? this.openLayer(request, 'push') : this.openInPlace(request, options)));
  }

  private openInPlace(request: ViewId | ViewOpenRequest, options: OpenViewOptions): VisibleView {
    const { viewId, effect } = toOpenRequest(request);
    const config = this.registered.get(viewId);
    const current = this.getCurrentViews();
    const shown = current.find(view => view.id === viewId.id);
    const lastState = shown?.state ?? this.registered.getLastOrDefaultState(config);
    const state = effect(lastState);
    if (shown && state === lastState) return shown;

    const opened = this.views.getEntry({ config, state });
    this.registered.rememberState(config, opened.state);
    if (shown || !options.keepInBackground) {
      if (!config.preventStoringAsLastId) this.lastOpenedViewId = config.viewId;
      const staying = options.closeOtherOverlays ? current.filter(view => !isOverlay(view)) : current;
      this.updateLocation(withOpenedView(staying, opened), options.locationUpdateMode);
    }
    return opened;
  }

  /**
   * Opens a view. In a narrow window it is shown above the others, which keep their state. Otherwise it is shown in its
   * slot. As the result of a press (`Press.answer`), it closes the layers that would cover it, like `openView`.
   */
  openViewAsOverlay(request: ViewId | ViewOpenRequest, mode: LocationUpdateMode = 'push'): VisibleView {
    if (!this.screen.isStackedLayout) return this.openView(request, { locationUpdateMode: mode });
    if (!isAnsweringPress() || mode === 'replace') return this.openLayer(request, mode);
    return this.openOnTop(() => this.openLayer(request, mode));
  }

  private openLayer(request: ViewId | ViewOpenRequest, mode: LocationUpdateMode): VisibleView {
    const { viewId, effect } = toOpenRequest(request);
    const config = this.registered.get(viewId);
    const lastState = this.getStateForOverlay(viewId);
    const state = effect(lastState ?? config.loadState({ pathItems: [] }));
    const entry = { viewId: viewId.id, ...state.persist() };
    const { currentLocation } = this.locations;
    const entries = getAdditionalOverlays(currentLocation);
    const changed = lastState
      ? entries.map(other => (other.viewId === viewId.id ? entry : other))
      : [...entries, entry];
    this.goTo(withAdditionalOverlays(currentLocation, changed), mode);
    return this.views.getEntry({ config, state, isLayer: true });
  }

  private openOnTop(open: () => VisibleView): VisibleView {
    return runNamedAction('Open view on top', () => {
      const before = this.locations.currentLocation;
      const opened = open();
      const { currentLocation } = this.locations;
      const layers = this.readLayers(currentLocation);
      const covering = layers.slice(layers.findIndex(layer => isSameLayer(layer, opened)) + 1);
      if (covering.length > 0) {
        const stays = (view: VisibleView) => !covering.includes(view);
        const views = this.getCurrentViews().filter(stays);
        const entries = getAdditionalOverlays(currentLocation).filter(({ viewId }) =>
          covering.every(layer => layer.id !== viewId),
        );
        const location = this.mapping.getLocationFromVisibleViews(views, currentLocation);
        this.goTo(withAdditionalOverlays(location, entries), currentLocation === before ? 'push' : 'replace');
      }
      return opened;
    });
  }

  /** Mounts a view in the background, so that it opens faster. */
  openViewInBackground(viewId: ViewId): void {
    const config = this.registered.find(viewId.id);
    if (!config) throw new Error(`View with id ${viewId.id} not found`);
    this.persisted.set(viewId.id, this.getLastOrDefaultView(config));
    if (this.appLoading.isReady) this.updateLayout(this.locations.currentLocation, this.screen.screenWidth);
  }

  /** Closes a single view, or all views with this id. A view that closes itself replaces its URL. */
  closeView(view: VisibleView | ViewId, mode = this.getClosingMode(view)): void {
    if (view instanceof VisibleView && view.isLayer) {
      const { currentLocation } = this.locations;
      const staying = getAdditionalOverlays(currentLocation).filter(({ viewId }) => viewId !== view.id);
      this.goTo(withAdditionalOverlays(currentLocation, staying), mode);
      return;
    }
    const isClosed = (other: VisibleView) => (view instanceof VisibleView ? view.equals(other) : view.id === other.id);
    this.updateLocation(
      this.getCurrentViews().filter(other => !isClosed(other)),
      mode,
    );
  }

  closeViewAndTryOpenParent(viewId: ViewId): void {
    const parent = this.findAvailableParent(viewId);
    if (!parent) {
      this.closeView(viewId);
      return;
    }
    const staying = this.getCurrentViews().filter(view => view.id !== viewId.id);
    if (!parent.preventStoringAsLastId) this.lastOpenedViewId = parent.viewId;
    this.updateLocation(withOpenedView(staying, this.getLastOrDefaultView(parent)));
  }

  canOpenParentView(viewId: ViewId): boolean {
    return this.findAvailableParent(viewId) !== undefined;
  }

  navigateBack(): void {
    if (this.lastOpenedViewId) this.openView(this.lastOpenedViewId, { locationUpdateMode: 'replace' });
  }

  /** Changes the state in which the view is opened next time. */
  updateLatestViewState(viewId: ViewId, effect: ViewOpenRequest['effect']): void {
    const config = this.registered.get(viewId);
    this.registered.rememberState(config, effect(this.registered.getLastOrDefaultState(config)));
  }

  /** Returns an open view with its slots. Undefined if it isn't open or is shown as a layer. */
  findView(viewId: ViewId): { visibleView: VisibleView; laidoutViews: readonly LaidOutView[] } | undefined {
    const visibleView = this.visibleViews.find(view => view.id === viewId.id);
    return visibleView && { visibleView, laidoutViews: this.layout.find(visibleView) };
  }

  findViewInOverlay(viewId: ViewId): VisibleView | undefined {
    return this.layout.additionalOverlays.find(view => view.id === viewId.id);
  }

  getStateForOverlay(viewId: ViewId): ViewState | undefined {
    return this.getLayers(this.locations.currentLocation).find(view => view.id === viewId.id)?.state;
  }

  isViewVisible(viewId: ViewId): boolean {
    return Boolean(this.findView(viewId) ?? this.findViewInOverlay(viewId));
  }

  /** Like `isViewVisible`, but includes views that are already in the URL and not yet in the layout. */
  isViewVisibleOrPending(viewId: ViewId): boolean {
    return this.isViewVisible(viewId) || this.getCurrentViews().some(view => view.id === viewId.id);
  }

  isViewInOverlay(viewId: ViewId): boolean {
    return this.findViewInOverlay(viewId) !== undefined;
  }

  /**
   * Returns the view if it is in the main slot, or will be once the client is ready. This follows from the URL and the
   * width of the window alone.
   */
  findMainView(viewId: ViewId): VisibleView | undefined {
    const layout = this.appLoading.isReady
      ? this.layout
      : this.layOut(
          this.locations.currentLocation,
          this.screen.screenWidth,
          this.readViews(this.locations.currentLocation),
        );
    const view = layout.getView('Main');
    return view?.id === viewId.id ? view : undefined;
  }

  /** Whether the view is mounted in the background of the given slot, or of any slot. */
  isViewInBackground(viewId: ViewId, slot?: LayoutSlot): boolean {
    const slots: readonly LayoutSlot[] = slot ? [slot] : ['Main', 'Side'];
    return slots.some(place => this.layout.isViewInBackground(viewId, place));
  }

  @action private updateLayout(location: Location, screenWidth: ScreenWidth): void {
    this.views.markAllAsUnused();
    const layers = this.getLayers(location);
    if (layers.length > 0 && !isStackedWidth(screenWidth)) {
      this.putInPlace(layers);
      return;
    }

    const visibleViews = this.readViews(location);
    for (const view of visibleViews) {
      this.registered.rememberState(view.viewConfig, view.state);
      if (view.viewConfig.persistIndex !== undefined || this.persisted.has(view.id)) this.persisted.set(view.id, view);
    }
    const layout = this.layOut(location, screenWidth, visibleViews);
    for (const { viewConfig, state } of this.persisted.values()) this.views.getEntry({ config: viewConfig, state });
    this.views.deleteUnused();

    if (!layout.equals(this.layout)) this.layout = layout;
    // removes views from the URL that the window has no room for, and adds those that are shown by default
    this.updateLocation(layout.visibleViews, 'replace');
  }

  private layOut(location: Location, screenWidth: ScreenWidth, visibleViews: readonly VisibleView[]): Layout {
    return computeLayout({
      views: this.registered.all,
      visibleViews,
      persistedViews: [...this.persisted.values()],
      additionalOverlays: this.getLayers(location),
      layerOrder: getLayerOrder(location),
      screenWidth,
      createVisibleView: config => this.getLastOrDefaultView(config),
    });
  }

  /** Moves layers into slots after the window has become wide enough for them. */
  private putInPlace(layers: readonly VisibleView[]): void {
    const { currentLocation } = this.locations;
    const views = layers
      .map(({ viewConfig: config, state }) => this.views.getEntry({ config, state }))
      .reduce(withOpenedView, this.getCurrentViews());
    this.goTo(this.mapping.getLocationFromVisibleViews(views, withAdditionalOverlays(currentLocation, [])), 'replace');
  }

  private getClosingMode(view: VisibleView | ViewId): LocationUpdateMode {
    const { endsWhenClosed } = view instanceof VisibleView ? view.viewConfig : this.registered.get(view);
    return endsWhenClosed ? 'leave' : 'push';
  }

  private updateLocation(views: readonly VisibleView[], mode: LocationUpdateMode = 'push'): void {
    this.goTo(this.mapping.getLocationFromVisibleViews(views, this.locations.currentLocation), mode);
  }

  private goTo(location: Location, mode: LocationUpdateMode): void {
    const { currentLocation } = this.locations;
    const order = describeLayerOrder(this.readLayers(currentLocation), this.readLayers(location));
    const next = withLayerOrder(location, order);
    if (!next.equals(currentLocation)) this.locations[mode](next);
  }

  /** Reads the URL instead of the layout, so that several changes in a row build on each other. */
  private getCurrentViews(): readonly VisibleView[] {
    return this.readViews(this.locations.currentLocation);
  }

  private readViews(location: Location): readonly VisibleView[] {
    return this.mapping.getViewsFromLocation(location, this.registered.find, (config, persisted) =>
      this.views.getEntry({ config, state: config.loadState(persisted) }),
    );
  }

  /** Returns all layers above the slots, lowest first. */
  private readLayers(location: Location): readonly VisibleView[] {
    const layers = [...this.readViews(location).filter(isOverlay), ...this.getLayers(location)];
    return sortLayers(layers, getLayerOrder(location));
  }

  private getLayers(location: Location): readonly VisibleView[] {
    return getAdditionalOverlays(location).flatMap(({ viewId, ...persisted }) => {
      const config = this.registered.find(viewId);
      return config ? this.views.getEntry({ config, state: config.loadState(persisted), isLayer: true }) : [];
    });
  }

  private getLastOrDefaultView(config: ViewConfig): VisibleView {
    return this.views.getEntry({ config, state: this.registered.getLastOrDefaultState(config) });
  }

  private findAvailableParent(viewId: ViewId): ViewConfig | undefined {
    const config = this.registered.get(viewId);
    const parentId = config.getParentViewId?.(this.registered.getLastOrDefaultState(config));
    const parent = parentId && this.registered.get(parentId);
    return parent && fitsScreenWidth(parent, this.screen.screenWidth) ? parent : undefined;
  }
}

const isOverlay = ({ viewConfig }: VisibleView) => viewConfig.position === ViewPosition.Overlay;

const toOpenRequest = (request: ViewId | ViewOpenRequest): ViewOpenRequest =>
  request instanceof ViewId ? request.with(state => state) : request;
