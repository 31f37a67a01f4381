import { props } from '#core/container/dependencies.ts';
import { observeEffect } from '#core/container/reactions.ts';
import { openInNewWindow } from '#core/environment/open-in-new-window.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { NavBarRegistry } from '#shell/navigation/nav-bar-registry.ts';
import { $NavBarRegistry, $ViewService } from '#shell/service-ids.ts';
import type { RouteViewState } from '#shell/views/route-view-state.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import type { AppInstance, ClientEvent } from '../../bridge/app-instance.ts';
import { asText } from '../../bridge/read-record.ts';
import { $GlobalAppsAppViewer, $GlobalAppView, globalAppsViewId } from '../../service-ids.ts';
import type { GlobalAppsAppViewer } from '../../viewers/global-apps-app-viewer.ts';
import { isFormerFavorite } from '../favorite-apps.ts';
import type { GlobalAppView } from '../global-app-view.ts';

export interface GlobalAppsProps {
  /** True if the view is shown as an overlay. On phones it can be open twice, each with its own game. */
  isLayer: boolean;
}

/** Closes the game with its view, and tells it whether it is visible. */
export class GlobalAppsModel {
  static readonly inject = [props, $GlobalAppsAppViewer, $ViewService, $GlobalAppView, $NavBarRegistry] as const;

  readonly dispose = Disposable.fn();

  constructor(
    private readonly props: GlobalAppsProps,
    private readonly viewer: GlobalAppsAppViewer,
    private readonly views: ViewService,
    private readonly favorites: GlobalAppView,
    private readonly navBar: NavBarRegistry,
  ) {}

  componentDidMount(): void {
    this.dispose.track(
      observeEffect({ name: 'Tell the game whether it is seen' }, () => {
        const isSeen = this.props.isLayer || this.views.findView(globalAppsViewId);
        this.app?.updateVisibleStatus(isSeen ? 'active' : 'background');
      }),
    );
    this.dispose.track(() => this.closeApp());
  }

  get app(): AppInstance | undefined {
    return this.props.isLayer ? this.viewer.overlayApp : this.viewer.app;
  }

  /** A view that was just opened first restores its earlier screens. Only then can it show others. */
  get isReadyForApp(): boolean {
    const { isLayer } = this.props;
    const view = isLayer
      ? this.views.findViewInOverlay(globalAppsViewId)
      : this.views.findView(globalAppsViewId)?.visibleView;
    return view !== undefined && (view.state as RouteViewState).stack.length > 0;
  }

  closeApp(): void {
    this.app?.close();
  }

  /** Handles the events of the app overview. */
  handleAppEvent({ type, url, data }: ClientEvent): void {
    if (type === 'OPEN_URL') openInNewWindow(asText(url) ?? '');
    if (type === 'FAVORITE_APPS_CHANGED') this.updateFavorites(data);
  }

  /** Replaces the current history entry, because the game no longer exists and going back would lead to it again. */
  returnToOverview(): void {
    const overview = globalAppsViewId.with(state => state.root());
    if (this.props.isLayer) this.views.openViewAsOverlay(overview, 'replace');
    else this.views.openView(overview, { keepInBackground: true, locationUpdateMode: 'replace' });
  }

  /**
   * Stores the favourites, and resets the entry in the bottom bar if it belonged to an app that is no longer a
   * favourite.
   */
  private updateFavorites(state: unknown): void {
    const { favorites, navBar } = this;
    const before = favorites.favoriteApps;
    favorites.updateFavoritesState(state);
    if (isFormerFavorite(navBar.getSelectedSlotType(), before, favorites.favoriteApps)) {
      navBar.setSelectedSlotType('dynamic');
    }
  }
}
