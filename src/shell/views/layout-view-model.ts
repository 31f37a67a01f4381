import { computed, observable } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import { runNamedAction, watchValue } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { ScreenService } from '#core/screen/screen-service.ts';
import { $FirebaseAnalyticsService, $ScreenService } from '#core/service-ids.ts';
import type { LocationService } from '../location/location-service.ts';
import { $LocationService, $ViewService } from '../service-ids.ts';
import type { LayoutSlot } from './layout.ts';
import type { ViewService } from './view-service.ts';
import type { VisibleView } from './visible-view.ts';

/** A view that is mounted in a slot, either visible or in the background. */
interface MountedView {
  readonly view: VisibleView;
  readonly slot: LayoutSlot;
  readonly isActive: boolean;
}

/** Determines which views are mounted and which of them are visible. */
export class LayoutViewModel {
  static readonly inject = [
    $ViewService,
    $ScreenService,
    $LocationService,
    $FirebaseAnalyticsService,
    $AuthenticatedClientService,
  ] as const;

  readonly dispose = Disposable.fn();

  /** Whether a view currently shows a second column, as reported by its split view. */
  private readonly splitViews = observable.map<string, boolean>();

  constructor(
    readonly views: ViewService,
    readonly screen: ScreenService,
    private readonly locations: LocationService,
    private readonly analytics: FirebaseAnalyticsService,
    private readonly connection: AuthenticatedClientService,
  ) {
    this.logOrientation('Orientation_Load');
    this.dispose.track(
      watchValue(
        { name: 'screen orientation changed' },
        () => screen.orientation,
        () => this.logOrientation('Orientation_Change'),
      ),
    );
  }

  /**
   * The mounted views, sorted by their slots in a wide window, which is also the order of the Tab key, and then by
   * name. So a view never moves within the page when others open or close or when the window becomes narrow. Otherwise
   * the `<iframe>`s of apps would be reloaded. Background views are added after the first screen has been shown.
   */
  @computed get mountedViews(): readonly MountedView[] {
    const { layout } = this.views;
    return (['Main', 'Side'] as const)
      .flatMap(slot => {
        const shown = layout.getView(slot);
        const persisted = this.connection.firstScreen.isShown ? layout.getPersistedViews(slot) : [];
        const waiting = persisted.filter(view => view.id !== shown?.id);
        return [
          ...waiting.map(view => ({ view, slot, isActive: false })),
          ...(shown ? [{ view: shown, slot, isActive: !(slot === 'Main' && this.shouldHideMainView) }] : []),
        ];
      })
      .sort(({ view: a }, { view: b }) => a.viewConfig.position - b.viewConfig.position || (a.id < b.id ? -1 : 1));
  }

  @computed get isSplitView(): boolean {
    const side = this.views.layout.getView('Side');
    return Boolean(side?.viewConfig.useSplitView && this.splitViews.get(side.id));
  }

  /** In a medium window, a side view with two columns leaves no room for the chat. */
  get shouldHideMainView(): boolean {
    return this.isSplitView && this.screen.isMediumSize;
  }

  updateSplitViewStatus(viewId: string, isSplit: boolean): void {
    runNamedAction('Update split view status', () => this.splitViews.set(viewId, isSplit));
  }

  private logOrientation(contentType: string): void {
    const orientation = this.screen.isLandscape ? 'Landscape' : 'Portrait';
    const names = this.locations.currentLocation.path
      .filter(item => !/^\d/.test(item))
      .map(item => `_${item.charAt(0).toUpperCase()}${item.slice(1)}`);
    this.analytics.logEvent(contentType, `${orientation}_${names.join('')}`);
  }
}
