import { props } from '#core/container/dependencies.ts';
import { observeEffect } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { $ViewService } from '#shell/service-ids.ts';
import type { RouteViewState } from '#shell/views/route-view-state.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import type { AppInstance } from '../../bridge/app-instance.ts';
import { $GlobalAppsAppViewer, globalAppsViewId } from '../../service-ids.ts';
import type { GlobalAppsAppViewer } from '../../viewers/global-apps-app-viewer.ts';

export interface GlobalAppsProps {
  /** On a phone the view may lie over itself. Each of the two has a game of its own. */
  isLayer: boolean;
}

/** Keeps the game of the view in step with the view. */
export class GlobalAppsModel {
  static readonly inject = [props, $GlobalAppsAppViewer, $ViewService] as const;

  readonly dispose = Disposable.fn();

  constructor(
    private readonly props: GlobalAppsProps,
    private readonly viewer: GlobalAppsAppViewer,
    private readonly views: ViewService,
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

  /** A view that has just been opened takes up the screens that it had before, and can show others only then. */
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

  /** In place of the address of a game that is gone: nobody could get back past it. */
  returnToOverview(): void {
    const overview = globalAppsViewId.with(state => state.root());
    if (this.props.isLayer) this.views.openViewAsOverlay(overview, 'replace');
    else this.views.openView(overview, { keepInBackground: true, locationUpdateMode: 'replace' });
  }
}
