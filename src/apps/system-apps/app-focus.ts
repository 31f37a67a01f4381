import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { ViewPosition } from '#core/modules/view-config.ts';
import type { ViewId } from '#core/modules/view-id.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import type { VisibleView } from '#shell/views/visible-view.ts';
import type { SystemAppService } from './system-app-service.ts';

/** Apps often close one overlay just to open the next one. */
const RELEASE_DELAY_MS = 100;

/** Brings an app's view to the front while the app shows an overlay, and restores the previous views afterwards. */
export class AppFocus implements Disposable {
  private isFocused = false;
  /** The visible views at the time when the app's view was opened. */
  private viewsBefore: readonly VisibleView[] | undefined;
  private pendingRelease = Disposable.empty;

  constructor(
    private readonly viewId: ViewId | undefined,
    private readonly views: ViewService,
    private readonly systemApps: SystemAppService,
  ) {}

  request(): void {
    this.pendingRelease.dispose();
    this.setFocused(true);
    if (!this.viewId || this.views.findView(this.viewId)) return;
    this.viewsBefore ??= this.views.visibleViews;
    this.views.openView(this.viewId, { locationUpdateMode: 'replace' });
  }

  release(): void {
    this.pendingRelease.dispose();
    this.pendingRelease = disposableTimeout(RELEASE_DELAY_MS, () => {
      this.setFocused(false);
      this.bringBackViews();
    });
  }

  dispose(): void {
    this.pendingRelease.dispose();
    if (this.isFocused) this.setFocused(false);
  }

  private setFocused(isFocused: boolean): void {
    this.isFocused = isFocused;
    this.systemApps.setOverlayOpened(isFocused);
  }

  private bringBackViews(): void {
    const { viewId, views, viewsBefore = [] } = this;
    this.viewsBefore = undefined;
    if (!viewId || viewsBefore.length === 0 || !views.findView(viewId)) return;
    const displaced = viewsBefore.find(({ viewConfig }) => {
      return viewConfig.position !== ViewPosition.Overlay && !views.findView(viewConfig.viewId);
    });
    if (displaced) views.openView(displaced.viewConfig.viewId, { locationUpdateMode: 'replace' });
    else views.closeView(viewId, 'replace');
  }
}
