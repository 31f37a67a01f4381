/*
 * Opens a view for each added app and keeps the two together by app id. When an app is removed,
 * its view is closed. In the other direction, a watcher compares the ids of the visible app views
 * with the previous ones and closes the apps whose view is gone. Both paths end by themselves,
 * since the second one finds nothing left to close.
 */
import { action, computedStruct, observable } from 'mobx';
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import { watchValue } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { $FirebaseAnalyticsService } from '#core/service-ids.ts';
import { $ViewService } from '#shell/service-ids.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import type { VisibleView } from '#shell/views/visible-view.ts';
import type { AppInstance } from '../bridge/app-instance.ts';
import { ModalAppViewState } from '../modal/modal-app-view-state.ts';
import { appViewId } from '../service-ids.ts';
import { AppInstanceViewer, belongsToMember, type OpeningApp } from './app-instance-viewer.ts';
import { appsWithoutTitleBar } from './apps-without-title-bar.ts';
import { logAppEvent } from './log-app-event.ts';

interface AppWindow {
  readonly app: AppInstance;
  readonly view: VisibleView;
}

/** Holds the apps that have a window of their own. Closing the app closes the window, and vice versa. */
export class ModalAppViewer extends AppInstanceViewer {
  static readonly inject = [$ViewService, $FirebaseAnalyticsService] as const;

  readonly dispose = Disposable.fn();

  private readonly windows = observable.map<string, AppWindow>([], { deep: false });

  constructor(
    private readonly views: ViewService,
    private readonly analytics: FirebaseAnalyticsService,
  ) {
    super();
    this.dispose.track(
      watchValue(
        { name: 'Close the apps of closed windows' },
        () => this.shownWindows,
        (shown, before = []) => {
          // If the ids change from a and b to just b, the window a is closed. The default stands
          // in when there are no earlier ids.
          for (const uniqueId of before) if (!shown.includes(uniqueId)) this.closeWindow(uniqueId);
        },
      ),
    );
  }

  canHandleAppEvent(app: OpeningApp): boolean {
    // A popup is accepted in any case. An app that isn't bound to a channel is accepted only while
    // the view of apps and games is closed, as that view shows it otherwise.
    return app.display.__typename === 'AppDisplayPopup' || (!app.globalAppViewOpen && belongsToMember(app));
  }

  @action addApp(app: AppInstance): void {
    const { appId, uniqueId, isGlobalApp } = app;
    logAppEvent(this.analytics, appId, 'Opened');
    // The last argument is true just for global apps that aren't in the list, so 'CtLootApp' gets
    // false.
    const state = new ModalAppViewState(appId, uniqueId, isGlobalApp && !appsWithoutTitleBar.includes(appId));
    this.windows.set(appId, { app, view: this.views.openView(appViewId.with(() => state)) });
  }

  override getApp(appId: string): AppInstance | undefined {
    return this.windows.get(appId)?.app;
  }

  getAllApps(): readonly AppInstance[] {
    return [...this.windows.values()].map(({ app }) => app);
  }

  override closeApp(appId: string): void {
    logAppEvent(this.analytics, appId, 'Closed');
    super.closeApp(appId);
  }

  @action removeApp(appId: string): void {
    const window = this.windows.get(appId);
    // Deleted before the view closes, so that the watcher no longer finds an app for this window.
    this.windows.delete(appId);
    window?.view.close();
  }

  /** Global apps stay open. */
  override closeAllAppsExceptForChannel(channelName: string | undefined): void {
    for (const app of this.getAllApps()) {
      // Either flag is enough to make an app independent of the channel.
      const isBound = !app.isGlobalApp && !app.nonChannelApp;
      if (!channelName || (isBound && app.channelName !== channelName)) app.close();
    }
  }

  /** Closes a window, even if its app has already closed. Back and Forward can reopen such windows. */
  closeWindow(uniqueId: string): void {
    const app = this.getAllApps().find(app => app.uniqueId === uniqueId);
    if (app) {
      this.closeApp(app.appId);
      return;
    }
    // Reached when no open app has this id, for example for a window that was reopened without its
    // app.
    const view = this.shownViews.find(view => uniqueIdOf(view) === uniqueId);
    if (view) this.views.closeView(view);
  }

  private get shownViews(): readonly VisibleView[] {
    return this.views.visibleViews.filter(({ id }) => id === appViewId.id);
  }

  /**
   * Compared by content, so a new array with the same ids doesn't trigger the watcher.
   */
  @computedStruct private get shownWindows(): readonly string[] {
    return this.shownViews.map(uniqueIdOf);
  }
}

/**
 * The cast holds only for views with the id of appViewId, whose state is created in addApp. Filter
 * by that id first.
 */
const uniqueIdOf = ({ state }: VisibleView) => (state as ModalAppViewState).uniqueId;
