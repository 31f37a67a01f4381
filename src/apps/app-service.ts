import { action, observable } from 'mobx';
import type { AuthService } from '#connection/auth/auth-service.ts';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { logCallError } from '#connection/client/call-errors.ts';
import { appEvents, sendAppControlPlaneEvent, sendAppDataEvent } from '#connection/operations/apps.ts';
import type { AppDataEventInput } from '#connection/schema.generated.ts';
import { $AuthenticatedClientService, $AuthService, $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import type { Mv3Firebase } from '#core/analytics/mv3-firebase.ts';
import { watchTruthyOnce, watchValue } from '#core/container/reactions.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { ScreenService } from '#core/screen/screen-service.ts';
import { $Mv3Firebase, $ScreenService } from '#core/service-ids.ts';
import { $ClientSettingsService } from '#settings/service-ids.ts';
import type { CommandService } from '#shell/commands/command-service.ts';
import { $CommandService } from '#shell/service-ids.ts';
import type { AppOpener } from './app-opener.ts';
import type { AppRequests } from './app-requests.ts';
import type { AppEvent } from './bridge/app-data.ts';
import type { AppInstance, AppInstanceCallbacks, ClientEvent } from './bridge/app-instance.ts';
import { getAppName } from './bridge/app-name.ts';
import { parseRecord } from './bridge/read-record.ts';
import {
  ChannelAppViewer,
  ChannelAppViewerBackgroundSpacer,
  ChannelBackgroundAppComponent,
  ModalAppView,
  SystemAppOverlayPresenter,
} from './feature-components.ts';
import { $AppOpener, $AppRequests } from './service-ids.ts';
import type { AppInstanceViewer } from './viewers/app-instance-viewer.ts';

type EventHandler = (event: ClientEvent) => void;

/** Apps opened from these places of the client are global: they belong to the member instead of the current channel. */
const GLOBAL_PLACES = /sid~(mv3Sidebar|appsAndGames|globalAppsOverview)/;

/** Opens and closes the service's apps, and handles the requests of their pages. */
export class AppService implements AppInstanceCallbacks {
  static readonly inject = [
    $AuthenticatedClientService,
    $AuthService,
    $UserService,
    $CommandService,
    $ClientSettingsService,
    $ScreenService,
    $Mv3Firebase,
    $AppRequests,
    $AppOpener,
  ] as const;

  readonly dispose = Disposable.fn();

  /** False until the client receives events. An app requested before that would never open. */
  @observable accessor initialized = false;

  readonly ModalAppView = ModalAppView;
  readonly SystemAppOverlayPresenter = SystemAppOverlayPresenter;
  readonly ChannelAppViewer = ChannelAppViewer;
  readonly ChannelAppViewerBackgroundSpacer = ChannelAppViewerBackgroundSpacer;
  readonly ChannelBackgroundAppComponent = ChannelBackgroundAppComponent;

  /**
   * Called when an app has lost its direct connection to the service. If undefined, the app's host receives the event
   * instead.
   */
  onDirectConnectionLost:
    | ((kind: 'global' | 'channel', appKey: string | undefined, channelName: string | undefined) => void)
    | undefined;

  /** Events received before the user record was loaded, in order. */
  private earlyEvents: readonly AppEvent[] = [];
  private readonly eventHandlers = new Map<string, EventHandler>();
  private readonly userProperties = new Set<string>();
  /**
   * Events that are still being sent. A logout waits for them, because the service has to learn which apps have closed.
   */
  private readonly pendingControlEvents = new Set<Promise<unknown>>();

  constructor(
    private readonly connection: AuthenticatedClientService,
    auth: AuthService,
    private readonly users: UserService,
    private readonly commands: CommandService,
    private readonly settings: ServiceOf<typeof $ClientSettingsService>,
    screen: ScreenService,
    private readonly firebase: Mv3Firebase,
    private readonly requests: AppRequests,
    private readonly opener: AppOpener,
  ) {
    this.dispose.track([
      auth.onBeforeVoluntaryLogout.sub(({ waitOnPromise }) => {
        this.closeAllApps();
        waitOnPromise(Promise.all(this.pendingControlEvents));
      }),
      connection.currentMv3Client.subscribeToPrimaryData(appEvents, {}, { next: event => this.receive(event) }),
    ]);
    this.dispose.track(
      watchTruthyOnce(
        { name: 'Waiting for subscription connected', fireImmediately: true },
        () => connection.connectionState === 'Authorized',
        () => this.init(),
      ),
    );
    this.dispose.track(
      watchValue(
        { name: 'Send the screen orientation to the apps' },
        () => screen.orientation,
        orientation => {
          for (const app of this.getAllApps()) app.updateOrientation(orientation);
        },
      ),
    );
    this.dispose.track(
      watchTruthyOnce(
        { name: 'Handle early events after the user has loaded' },
        () => users.currentUser,
        () => {
          for (const event of this.earlyEvents) this.handleEvent(event);
          this.earlyEvents = [];
        },
      ),
    );
    this.dispose.track(() => this.forgetUserProperties());
  }

  get appViewers(): readonly AppInstanceViewer[] {
    return this.opener.appViewers;
  }

  getAllApps(): readonly AppInstance[] {
    return this.appViewers.flatMap(viewer => viewer.getAllApps());
  }

  getApp(appId: string): AppInstance | undefined {
    for (const viewer of this.appViewers) {
      const app = viewer.getApp(appId);
      if (app) return app;
    }
    return undefined;
  }

  closeApp(appId: string): void {
    for (const viewer of this.appViewers) viewer.closeApp(appId);
  }

  @action closeAllApps(): void {
    for (const viewer of this.appViewers) viewer.closeAllApps();
  }

  /** Called when the member changes the channel or leaves the last one. */
  @action closeAllAppsExceptForChannel(channelName: string | undefined): void {
    for (const viewer of this.appViewers) viewer.closeAllAppsExceptForChannel(channelName);
  }

  /** Called when the member leaves a channel. */
  @action closeChannelBoundApps(channelName: string): void {
    for (const viewer of this.appViewers) viewer.closeChannelBoundApps(channelName);
  }

  /**
   * Registers the handler for all events of an app that aren't general requests. Each app has one handler. Returns a
   * function that removes it.
   */
  registerEventHandler(appId: string, handler: EventHandler): () => void {
    this.eventHandlers.set(appId, handler);
    return () => {
      if (this.eventHandlers.get(appId) === handler) this.eventHandlers.delete(appId);
    };
  }

  /** Runs a command for an app, or without `app` for the client's own entries that open one. */
  async executeSlashCommand(text: string, app?: AppInstance): Promise<void> {
    if (app && (this.isFromClosedApp(app) || !(await this.requests.mayRunCommand(app, text)))) return;
    await this.runCommand(text);
  }

  /**
   * Opens a global app again that has lost its connection, unless the member has closed it since. A failure needs no
   * message, because the app itself shows that it isn't connected.
   */
  async reopenGlobalApp(key: string | undefined): Promise<void> {
    const app = this.getAllApps().find(({ isGlobalApp, globalAppKey }) => isGlobalApp && globalAppKey === key);
    if (app) await this.runCommand(`/apps sid~globalAppsOverview:open:${key}`, app);
  }

  onAppClose(appId: string): void {
    this.requests.endFor(appId);
    for (const viewer of this.appViewers) viewer.removeApp(appId);
  }

  async sendAppEvent(event: AppDataEventInput): Promise<void> {
    const result = await this.connection.currentMv3Client.mutate(sendAppDataEvent, { event });
    if (result.isError() && !this.dispose.disposed) logCallError('Error sending app data event', result.value);
  }

  async sendControlPlaneEvent(event: AppDataEventInput): Promise<void> {
    if (this.dispose.disposed) return; // the frames are removed only after the logout
    const sending = this.connection.currentMv3Client.mutate(sendAppControlPlaneEvent, { event });
    this.pendingControlEvents.add(sending);
    const result = await sending;
    this.pendingControlEvents.delete(sending);
    if (result.isError() && !this.dispose.disposed) {
      logCallError('Error sending app control plane event', result.value);
    }
  }

  handleClientEvent(app: AppInstance, event: ClientEvent): void {
    if (this.isFromClosedApp(app) || !this.requests.accepts(app, event)) return;
    if (event.name === 'directConnectionLost' && this.onDirectConnectionLost) this.reportLostConnection(app);
    else if (!this.requests.handle(app, event)) this.eventHandlers.get(app.appId)?.(event);
  }

  playSound(app: AppInstance, url: string): void {
    const isOn = this.settings.isSoundEnabledForApp(getAppName(app.appId));
    if (isOn && !this.isFromClosedApp(app)) this.requests.playSound(app, url);
  }

  logFirebaseEvent(name: string, jsonParams: string): void {
    const params = parseRecord(jsonParams);
    if (params) this.firebase.analytics.logEvent(name, params);
  }

  setFirebaseUserProperty(name: string, value: string | null): void {
    this.userProperties.add(name);
    this.firebase.analytics.setUserProperties({ [name]: value });
  }

  @action('AppService.init') private init(): void {
    this.initialized = true;
  }

  private receive(event: AppEvent): void {
    if (this.users.currentUser) this.handleEvent(event);
    else if (event.__typename === 'AppClosedEvent') {
      this.earlyEvents = this.earlyEvents.filter(({ appId }) => appId !== event.appId);
    } else this.earlyEvents = [...this.earlyEvents, event];
  }

  @action private handleEvent(event: AppEvent): void {
    const { __typename: kind, appId } = event;
    if (kind === 'AppOpenEvent') this.opener.openApp(event, this);
    else if (kind === 'AppClosedEvent') this.closeApp(appId);
    else if (kind === 'AppDataEvent') this.getApp(appId)?.sendEventToWebview(event.eventKey, event.eventValue);
  }

  /**
   * Returns true for an app made by members that has already closed. Its page can send messages until the frame is
   * removed.
   */
  private isFromClosedApp(app: AppInstance): boolean {
    return app.isUserApp && this.getApp(app.appId) !== app;
  }

  /** Runs a command that may open an app. `returningApp` is the app that it opens again. */
  private async runCommand(text: string, returningApp?: AppInstance): Promise<void> {
    const { opener } = this;
    opener.nextAppIsGlobal = GLOBAL_PLACES.test(text) && !text.startsWith('/buymurvel');
    opener.returningApp = returningApp;
    const result = await this.commands.parseAndInvokeCommand(text).catch(() => undefined);
    if (result?.isOk()) return;
    opener.nextAppIsGlobal = false;
    opener.returningApp = undefined;
  }

  private reportLostConnection({ isGlobalApp, globalAppKey, nonChannelApp, channelName }: AppInstance): void {
    if (isGlobalApp) this.onDirectConnectionLost?.('global', globalAppKey, undefined);
    else if (!nonChannelApp) this.onDirectConnectionLost?.('channel', undefined, channelName ?? undefined);
  }

  /** Removes the analytics properties set by apps, because they describe the member who logs out. */
  private forgetUserProperties(): void {
    for (const name of this.userProperties) this.firebase.analytics.setUserProperties({ [name]: null });
  }
}
