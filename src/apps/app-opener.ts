import type { ClientInfoStore } from '#connection/client-info/client-info-store.ts';
import { $ClientInfoStore, $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import type { ScreenService } from '#core/screen/screen-service.ts';
import { $ScreenService } from '#core/service-ids.ts';
import { $ViewService } from '#shell/service-ids.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import type { AppOpenEvent } from './bridge/app-data.ts';
import { AppInstance, type AppInstanceCallbacks } from './bridge/app-instance.ts';
import { getPageOrigin } from './bridge/page-origin.ts';
import {
  $ChannelAppViewer,
  $ChannelBackgroundAppViewer,
  $CustomPositionAppViewer,
  $GlobalAppsAppViewer,
  $ModalAppViewer,
  $SidebarAppService,
  globalAppsViewId,
} from './service-ids.ts';
import type { SidebarAppService } from './sidebar-app-service.ts';
import type { AppInstanceViewer, OpeningApp } from './viewers/app-instance-viewer.ts';
import type { ChannelAppViewer } from './viewers/channel-app-viewer.ts';
import type { ChannelBackgroundAppViewer } from './viewers/channel-background-app-viewer.ts';
import type { CustomPositionAppViewer } from './viewers/custom-position-app-viewer.ts';
import type { GlobalAppsAppViewer } from './viewers/global-apps-app-viewer.ts';
import type { ModalAppViewer } from './viewers/modal-app-viewer.ts';

/** Decides where each new app is shown. */
export class AppOpener {
  static readonly inject = [
    $UserService,
    $ClientInfoStore,
    $ScreenService,
    $ViewService,
    $SidebarAppService,
    $CustomPositionAppViewer,
    $GlobalAppsAppViewer,
    $ModalAppViewer,
    $ChannelBackgroundAppViewer,
    $ChannelAppViewer,
  ] as const;

  /** Marks the next app as global: it belongs to the member instead of the current channel. */
  nextAppIsGlobal = false;
  /** The open app that the service is about to open again. It keeps its place, even if that is behind other views. */
  returningApp: AppInstance | undefined;
  /** Asked in this order. The first viewer that accepts an app shows it. */
  readonly appViewers: readonly AppInstanceViewer[];

  constructor(
    private readonly users: UserService,
    private readonly clientInfo: ClientInfoStore,
    private readonly screen: ScreenService,
    private readonly views: ViewService,
    private readonly sidebarApps: SidebarAppService,
    private readonly places: CustomPositionAppViewer,
    globalApps: GlobalAppsAppViewer,
    windows: ModalAppViewer,
    channelBackground: ChannelBackgroundAppViewer,
    channelApps: ChannelAppViewer,
  ) {
    this.appViewers = [places, globalApps, windows, channelBackground, channelApps];
  }

  openApp(event: AppOpenEvent, callbacks: AppInstanceCallbacks): void {
    const origin = getPageOrigin(event.loaderUrl);
    if (!origin) return;
    const app: OpeningApp = { ...event, origin, isGlobalApp: false, globalAppViewOpen: false };

    const { returningApp } = this;
    const formerPlace = returningApp && this.appViewers.find(viewer => viewer.getApp(event.appId) === returningApp);
    if (formerPlace) {
      this.nextAppIsGlobal = false;
      this.returningApp = undefined;
      this.doOpenApp({ ...app, isGlobalApp: returningApp.isGlobalApp }, callbacks, formerPlace);
      return;
    }

    // a host in the client has requested this app, so `nextAppIsGlobal` still waits for another one
    if (this.places.canHandleAppEvent(app) && !this.sidebarApps.hasPendingSidebarEvent(event.appId)) {
      this.doOpenApp(app, callbacks);
    } else if (this.sidebarApps.tryHandleEvent(event.appId, () => this.doOpenApp(app, callbacks))) {
      this.nextAppIsGlobal = false;
    } else {
      const isGlobalApp = this.nextAppIsGlobal || isAlwaysGlobal(event);
      this.nextAppIsGlobal = false;
      if (isGlobalApp && !this.screen.isStackedLayout) this.views.openView(globalAppsViewId);
      const globalAppViewOpen = this.views.isViewVisibleOrPending(globalAppsViewId);
      this.doOpenApp({ ...app, isGlobalApp, globalAppViewOpen }, callbacks);
    }
  }

  private doOpenApp(
    app: OpeningApp,
    callbacks: AppInstanceCallbacks,
    viewer = this.appViewers.find(candidate => candidate.canHandleAppEvent(app)),
  ): void {
    const { currentUser } = this.users;
    if (!currentUser || !viewer) return;
    viewer.getApp(app.appId)?.close();
    const client = { nick: currentUser.nick, version: String(this.clientInfo.clientVersion) };
    viewer.addApp(new AppInstance(app, client, callbacks));
  }
}

/** The overview of all apps is shown like a sidebar app, but isn't global. */
const isAlwaysGlobal = ({ appId, display }: AppOpenEvent): boolean =>
  appId === 'trovania' || (display.__typename === 'AppDisplaySidebar' && appId !== 'globalAppOverview');
