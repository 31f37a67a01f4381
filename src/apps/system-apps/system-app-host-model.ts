/*
 * Keeps an app of the service running in one place of the client: a view, an overlay or a part of
 * a page. Once mounted, the host enters itself in the viewer, and the latest host for an id starts
 * to listen to the app and requests it by a command. The app arrives separately through the
 * viewer, so its opening and closing are noticed as changes of the observed `app`. For router
 * apps, screens travel both ways: the app's events update the view state, and changes of that
 * state are sent to the app.
 */
import { action, computed, computedStruct, observable } from 'mobx';
import type { ReactNode } from 'react';
import { $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { props } from '#core/container/dependencies.ts';
import { observeEffect, waitForCondition, watchTruthy, watchValue } from '#core/container/reactions.ts';
import { AssertionError } from '#core/foundation/assertion-error.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import type { ViewId } from '#core/modules/view-id.ts';
import type { CommandWithoutChannelService } from '#shell/commands/command-without-channel-service.ts';
import type { NavBarRegistry } from '#shell/navigation/nav-bar-registry.ts';
import { $CommandWithoutChannelService, $NavBarRegistry, $ViewService } from '#shell/service-ids.ts';
import type { RouteViewState } from '#shell/views/route-view-state.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import type { LocationUpdateMode } from '#shell/views/visible-view.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { AppService } from '../app-service.ts';
import type { AppInstance, AppState, ClientEvent } from '../bridge/app-instance.ts';
import {
  $AppService,
  $CustomPositionAppViewer,
  $ModalAppViewer,
  $SidebarAppService,
  $SystemAppService,
  globalAppsViewId,
} from '../service-ids.ts';
import type { SidebarAppService } from '../sidebar-app-service.ts';
import type { CustomPositionAppViewer } from '../viewers/custom-position-app-viewer.ts';
import type { ModalAppViewer } from '../viewers/modal-app-viewer.ts';
import { AppFocus } from './app-focus.ts';
import { readRoutes } from './read-routes.ts';
import type { SystemAppService } from './system-app-service.ts';

/**
 * Since 'router' is the default `viewType`, leaving out both `viewType` and `viewId` makes the
 * host's constructor throw.
 */
export interface SystemAppProps {
  /** For example "EngagementSystemApp". */
  appId: string;
  /** The view that the app fills. */
  viewId?: ViewId<RouteViewState>;
  /** A "router" app shares its screens with its view, so that they appear in the address. */
  viewType?: 'router' | 'sidebar' | 'subpath' | 'inline';
  /** Opens the app instead of its default command. */
  customSlashCommand?: string;
  /** Shown until the app is ready. */
  skeleton?: ReactNode;
  /**
   * Called when the app asks to be closed, unless it fills an overlay, which is then closed
   * instead. Without a `viewId`, the host's `close` calls it too.
   */
  onAppClose?: () => void;
  /**
   * Gets the events that the host doesn't handle in this place, for example REQUEST_FOCUS from an
   * app that fills an overlay.
   */
  onAppEvent?: (event: ClientEvent) => void;
}

export interface SystemAppHostProps extends SystemAppProps {
  /** The overlay that contains the host. Null outside overlays. */
  overlay: { close(): void } | null;
}

/**
 * The service announces a new app only once, and the client may miss that. So the request is repeated after this delay.
 */
const RETRY_DELAY_MS = 5000;
/**
 * With 2 retries, the command is sent up to three times, and the host gives up 5 seconds after the
 * third, so after at least 15 seconds.
 */
const MAX_RETRIES = 2;

type EventHandlers = Readonly<Record<string, (event: ClientEvent) => void>>;

/**
 * Requests an app from the service, connects it with its place in the client, and closes it when the place is removed.
 */
export class SystemAppHostModel {
  static readonly inject = [
    props,
    $AppService,
    $CustomPositionAppViewer,
    $ModalAppViewer,
    $SystemAppService,
    $SidebarAppService,
    $ViewService,
    $NavBarRegistry,
    $UserService,
    $CommandWithoutChannelService,
    $SnackbarService,
  ] as const;

  readonly dispose = Disposable.fn();

  @observable accessor isReady = false;
  /** True if the service has refused the app or couldn't be reached. */
  @observable accessor hasFailed = false;

  /**
   * The key for the viewer, the event handler and the default command. Use it instead of
   * `props.appId`, which lacks the suffix of a second app.
   */
  private readonly hostedAppId: string;
  /**
   * The overlay that the app fills. Null if the app is only a part of the overlay, which then stays open when the app
   * closes.
   */
  private readonly overlay: SystemAppHostProps['overlay'];
  private readonly viewId: ViewId<RouteViewState> | undefined;
  private readonly isRouter: boolean;
  private readonly handlers: ReadonlyMap<string, (event: ClientEvent) => void>;
  /**
   * Set from the start of `openApp` until the app closes, the request fails or a later host takes
   * over. Meanwhile, further calls of `openApp` do nothing.
   */
  private isRequested = false;
  /**
   * Starts as an empty disposable, so that it can be disposed before any timer has run.
   */
  private retryTimer = Disposable.empty;
  private stopListening = () => {};

  constructor(
    private readonly props: SystemAppHostProps,
    private readonly apps: AppService,
    private readonly viewer: CustomPositionAppViewer,
    private readonly modalViewer: ModalAppViewer,
    systemApps: SystemAppService,
    private readonly sidebarApps: SidebarAppService,
    private readonly views: ViewService,
    private readonly navBar: NavBarRegistry,
    private readonly users: UserService,
    private readonly commands: CommandWithoutChannelService,
    private readonly snackbars: SnackbarService,
  ) {
    const { appId, viewId, viewType = 'router', customSlashCommand } = props;
    // Only closing depends on this value. The id below is chosen by `props.overlay`, so a
    // 'subpath' app in an overlay gets the suffix, although the overlay stays open when the app
    // closes.
    const overlay = viewId ? props.overlay : null;
    this.isRouter = viewType === 'router';
    if (this.isRouter && !viewId) throw new AssertionError('viewId is required for viewType "router"');
    this.viewId = viewId;
    this.overlay = overlay;
    // An app can run in its view and in an overlay at the same time. The second one needs its own id, if the command
    // can pass it on to the service.
    const isSecond = props.overlay && (!customSlashCommand || customSlashCommand.includes(':overlay'));
    this.hostedAppId = isSecond ? `${appId}:overlay` : appId;

    const focus = this.dispose.track(new AppFocus(viewId, views, systemApps));
    const handlers: EventHandlers = {
      onAppReady: () => this.setReady(true),
      OVERLAY_UNMOUNT: () => focus.release(),
      CLOSE_APP: () => (overlay ? overlay.close() : props.onAppClose?.()),
      ...(!overlay && { REQUEST_FOCUS: () => focus.request() }),
      ...(this.isRouter && {
        // The first report replaces the current location, so starting an app adds no step to go
        // back through. Later reports are pushed.
        AFTER_ROUTER_INIT: ({ stack }) => this.showRoutes(stack, 'replace'),
        ROUTER_UPDATE: ({ stack }) => this.showRoutes(stack, 'push'),
      }),
    };
    // A map finds only the names listed above. A plain object would also answer to inherited names
    // such as "constructor", and event types come from the app.
    this.handlers = new Map(Object.entries(handlers));
  }

  componentDidMount(): void {
    const { hostedAppId, overlay, viewId, dispose } = this;
    // Has to happen before the watches below: the first one runs immediately and asks whether this
    // host is the latest.
    const leave = this.viewer.addHost(hostedAppId, this);
    dispose.track(
      watchValue(
        { name: 'Request the app, until a later host takes it over', fireImmediately: true },
        () => this.isLatestHost,
        isLatest => (isLatest ? this.takeOver() : this.cancelRequest()),
      ),
    );
    dispose.track(observeEffect({ name: 'Send the screens of the view to the app' }, () => this.sendRouterEvent()));
    dispose.track(
      watchValue(
        { name: 'Handle the opening and closing of the app' },
        () => this.app,
        () => this.handleAppChange(),
      ),
    );
    // In this case `openApp` finds the waiting event and opens the app from it, without sending a
    // command.
    dispose.track(
      watchTruthy(
        { name: 'Take an app that the service has opened by itself' },
        () => this.sidebarApps.hasPendingSidebarEvent(hostedAppId),
        () => this.openApp(),
      ),
    );
    // In all other places `appState` is 'active' throughout, so there is no change to send, and no
    // view that could become visible again.
    if (viewId && !overlay) {
      dispose.track(
        observeEffect({ name: 'Send the visibility to the app' }, () => this.app?.updateVisibleStatus(this.appState)),
      );
      dispose.track(
        watchTruthy(
          { name: 'Open an app that was closed' },
          () => this.isVisible,
          () => this.openApp(),
        ),
      );
    }
    // The request is cancelled first, so that no retry can bring the app back after it was closed.
    dispose.track(() => {
      this.cancelRequest();
      this.stopListening();
      // An app in an overlay continues to run while the overlay disappears.
      if (!overlay && this.isLatestHost) this.viewer.closeApp(hostedAppId);
      // Must come after the check above, which can only succeed while the viewer still knows this
      // host.
      leave();
    });
    if (this.sidebarApps.isSidebarApp(hostedAppId)) dispose.track(() => this.viewer.unregisterApp(hostedAppId));
  }

  /**
   * Undefined for a replaced host, even if the app is running. This keeps it from closing or
   * messaging an app that now belongs to a later host.
   */
  get app(): AppInstance | undefined {
    return this.isLatestHost ? this.viewer.getApp(this.hostedAppId) : undefined;
  }

  private get isLatestHost(): boolean {
    return this.viewer.isLatestHost(this.hostedAppId, this);
  }

  /** Information about the app's place, sent to the app when it starts. */
  @computed get context(): object {
    const { routeState, showCloseButton, appState: initialAppState } = this;
    // A view without state gives empty lists, while a host without a view gives null for
    // `routerInfo`.
    const { stack = [], pathItems = [] } = routeState ?? {};
    const routerInfo = this.viewId ? { stack, pathItems } : null;
    return { routerInfo, showCloseButton, viewType: this.props.viewType ?? 'router', initialAppState };
  }

  private get isVisible(): boolean {
    return this.viewId !== undefined && this.views.findView(this.viewId) !== undefined;
  }

  /**
   * For example, the overview of apps counts as 'active' while hidden, as long as a global app is
   * open in a window. Any other hidden view is in the 'background'.
   */
  private get appState(): AppState {
    const isAlwaysSeen = this.overlay || !this.viewId;
    // the overview must react to the games, which open in windows above it
    const hasGame = this.viewId?.equals(globalAppsViewId) && this.modalViewer.getAllApps().some(app => app.isGlobalApp);
    return isAlwaysSeen || this.isVisible || hasGame ? 'active' : 'background';
  }

  /** Views in the bottom bar can be left by it. All others need a close button. */
  private get showCloseButton(): boolean {
    return Boolean(this.overlay) || !this.viewId || !this.navBar.viewInsideBottomNav(this.viewId);
  }

  /**
   * The same view can be open in an overlay and beside it, each with its own state, so the host
   * must look in the place it fills.
   */
  private get routeState(): RouteViewState | undefined {
    const { viewId, views } = this;
    if (!viewId) return undefined;
    const view = this.overlay ? views.findViewInOverlay(viewId) : views.findView(viewId)?.visibleView;
    return view?.state as RouteViewState | undefined;
  }

  /**
   * Each computation builds a new object. Comparing by content prevents an equal one from being
   * sent to the app again.
   */
  @computedStruct private get routerEvent() {
    const stack = this.isRouter ? (this.routeState?.stack ?? []) : [];
    return { type: 'ROUTER_PATH_CHANGED', stack, showCloseButton: this.showCloseButton };
  }

  /**
   * A router app isn't sent an empty stack, which would tell it to show no screens. Other apps
   * have an empty stack in every event and still need it for `showCloseButton`.
   */
  private sendRouterEvent(): void {
    const { app, routerEvent } = this;
    if (!this.isRouter || routerEvent.stack.length > 0) app?.sendEventToWebview('routerEvent', routerEvent);
  }

  /**
   * Does nothing if a request is under way, the app is already open or a later host is in charge.
   * The flag is set before the wait, so calls during the wait don't send a second command.
   */
  async openApp(): Promise<void> {
    if (this.isRequested || !this.isLatestHost) return;
    this.isRequested = true;
    this.setFailed(false);
    this.viewer.registerApp(this.hostedAppId);
    await waitForCondition(
      { name: 'Wait until apps can open' },
      () => this.apps.initialized && this.users.currentUser !== undefined,
      { resolveTest: canOpen => canOpen },
    );
    // The wait may outlast the host, so its state is checked again. An app that the service has
    // opened in the meantime is used instead of requesting another.
    if (this.dispose.disposed || !this.isLatestHost || this.sidebarApps.openPendingSidebarApp(this.hostedAppId)) return;
    await this.requestApp(MAX_RETRIES);
  }

  /** Called when the member doesn't want to wait for the app's page. */
  close(): void {
    // With a view, the rest is left to `handleAppChange`, which closes the view once the app is
    // gone. Without one, that method stops early, so the owner is told here.
    this.app?.close();
    if (!this.viewId) this.props.onAppClose?.();
  }

  /**
   * Listening starts before the request, so that the first events of the app, such as
   * `onAppReady`, find a handler.
   */
  private takeOver(): void {
    this.stopListening = this.apps.registerEventHandler(this.hostedAppId, event => this.handleEvent(event));
    this.openApp();
  }

  private cancelRequest(): void {
    this.isRequested = false;
    this.retryTimer.dispose();
  }

  /**
   * Calls itself through the timer with one retry less, until the app arrives, the request is
   * cancelled or no retries are left.
   */
  private async requestApp(retriesLeft: number): Promise<void> {
    const command = this.props.customSlashCommand ?? `/opensystemapp ${this.hostedAppId}`;
    const options = { disableClientSideCommandHandling: true };
    // A rejected command becomes a result of its own, so that it ends in `giveUp` like a refusal,
    // but with an error message for the member.
    const outcome = await this.commands.invokeCommand(command, '', options).catch(() => 'NotReached' as const);
    // The app may have arrived while the command was running. Starting a timer now would request
    // it a second time.
    if (this.dispose.disposed || this.app || !this.isRequested) return;
    if (outcome === 'NotReached') this.snackbars.showGenericError();
    if (outcome !== 'SendSlashCommandSuccess') {
      this.giveUp();
      return;
    }
    // Success only means that the command was sent. The timer runs until `handleAppChange` sees
    // the app and stops it.
    this.retryTimer = disposableTimeout(RETRY_DELAY_MS, () => {
      if (retriesLeft > 0) this.requestApp(retriesLeft - 1);
      else this.giveUp();
    });
  }

  /**
   * Clearing the flag lets the member try again, as `openApp` would otherwise return at once.
   */
  private giveUp(): void {
    this.isRequested = false;
    this.setFailed(true);
  }

  /**
   * Runs when the app appears and when it goes. Both end the retries and reset `isReady`, since a
   * new app has to report that it is ready. If the app is gone, a new request becomes possible,
   * and the view or the overlay that it filled is closed.
   */
  private handleAppChange(): void {
    this.retryTimer.dispose();
    this.setReady(false);
    if (this.app) return;
    this.isRequested = false;
    if (!this.viewId) return;
    if (this.overlay) this.overlay.close();
    else this.views.closeView(this.viewId);
  }

  private handleEvent(event: ClientEvent): void {
    const handler = this.handlers.get(String(event.type)) ?? this.props.onAppEvent;
    handler?.(event);
  }

  /**
   * A hidden view only has its stored state updated. Opening it here would bring it to the front
   * because an app in the background has changed its screen.
   */
  private showRoutes(entries: unknown, mode: LocationUpdateMode): void {
    if (!this.viewId) return;
    const stack = readRoutes(entries);
    const request = this.viewId.with(state => state.withStack(stack));
    if (this.overlay) this.views.openViewAsOverlay(request, mode);
    else if (this.isVisible) this.views.openView(request, { locationUpdateMode: mode });
    else this.views.updateLatestViewState(this.viewId, request.effect);
  }

  @action('Set whether the app could be opened') private setFailed(hasFailed: boolean): void {
    this.hasFailed = hasFailed;
  }

  @action('Set whether the app is ready') private setReady(isReady: boolean): void {
    this.isReady = isReady;
  }
}
