/*
 * Holds the keys by which the module's views and services are registered and injected. The classes
 * are imported as types only, so using an id neither loads the code of its service nor creates an
 * import cycle at runtime. The type argument of each id tells the compiler what is behind it. The
 * record at the end is what the module declares as its provided services, so an id that is defined
 * here but absent there isn't declared by it.
 */
import { defineServiceId } from '#core/container/service-id.ts';
import { ViewId } from '#core/modules/view-id.ts';
import type { RouteViewState } from '#shell/views/route-view-state.ts';
import type { AppOpener } from './app-opener.ts';
import type { AppRequests } from './app-requests.ts';
import type { AppService } from './app-service.ts';
import type { AppsDeeplinkHandler } from './apps-deeplink-handler.ts';
import type { ChannelAppViewerAnimationService } from './channel/channel-app-viewer-animation-service.ts';
import type { EvergreenDataService } from './evergreen/evergreen-data-service.ts';
import type { UserAppGuard } from './frame/user-app-guard.ts';
import type { ModalAppViewState } from './modal/modal-app-view-state.ts';
import type { SidebarAppService } from './sidebar-app-service.ts';
import type { EngagementAppView } from './system-apps/engagement-app-view.ts';
import type { GlobalAppView } from './system-apps/global-app-view.ts';
import type { SystemAppService } from './system-apps/system-app-service.ts';
import type { ChannelAppViewer } from './viewers/channel-app-viewer.ts';
import type { ChannelBackgroundAppViewer } from './viewers/channel-background-app-viewer.ts';
import type { CustomPositionAppViewer } from './viewers/custom-position-app-viewer.ts';
import type { GlobalAppsAppViewer } from './viewers/global-apps-app-viewer.ts';
import type { ModalAppViewer } from './viewers/modal-app-viewer.ts';

/**
 * Ties the view to its state, so the config registered under this id has to load and render a
 * ModalAppViewState with app id, unique id and title bar flag.
 */
export const appViewId = new ViewId<ModalAppViewState>('appView');
/**
 * This view and the next two keep a RouteViewState instead of a state class of their own.
 */
export const globalAppsViewId = new ViewId<RouteViewState>('globalApps');
export const engagementViewId = new ViewId<RouteViewState>('engagement');
export const smileyTradeViewId = new ViewId<RouteViewState>('smileyTrade');

/**
 * The lookup of running apps by id goes through this service, for example to notice that the app
 * behind an overlay has closed.
 */
export const $AppService = defineServiceId<AppService>('$AppService');
export const $AppOpener = defineServiceId<AppOpener>('$AppOpener');
export const $AppRequests = defineServiceId<AppRequests>('$AppRequests');
export const $AppsDeeplinkHandler = defineServiceId<AppsDeeplinkHandler>('$AppsDeeplinkHandler');
/**
 * Not part of the record below, because the module binds this service itself in loadStatic, before
 * the late services are imported.
 */
export const $EvergreenDataService = defineServiceId<EvergreenDataService>('$EvergreenDataService');
export const $SidebarAppService = defineServiceId<SidebarAppService>('$SidebarAppService');
/**
 * Also left out of the record below, like the ids of the global and the engagement view.
 */
export const $SystemAppService = defineServiceId<SystemAppService>('$SystemAppService');
export const $UserAppGuard = defineServiceId<UserAppGuard>('$UserAppGuard');
export const $GlobalAppView = defineServiceId<GlobalAppView>('$GlobalAppView');
export const $EngagementAppView = defineServiceId<EngagementAppView>('$EngagementAppView');

export const $CustomPositionAppViewer = defineServiceId<CustomPositionAppViewer>('$CustomPositionAppViewer');
/**
 * App windows use it to find their app, to close that app and to close a window whose app has
 * gone.
 */
export const $ModalAppViewer = defineServiceId<ModalAppViewer>('$ModalAppViewer');
export const $GlobalAppsAppViewer = defineServiceId<GlobalAppsAppViewer>('$GlobalAppsAppViewer');
export const $ChannelBackgroundAppViewer = defineServiceId<ChannelBackgroundAppViewer>('$ChannelBackgroundAppViewer');
/**
 * Its activeApp decides whether a native view is reported to the phone as active or inactive.
 */
export const $ChannelAppViewer = defineServiceId<ChannelAppViewer>('$ChannelAppViewer');
export const $ChannelAppViewerAnimationService = defineServiceId<ChannelAppViewerAnimationService>(
  '$ChannelAppViewerAnimationService',
);

/** The services that the apps module provides. */
export const appsServiceIds = {
  $AppOpener,
  $AppRequests,
  $AppsDeeplinkHandler,
  $AppService,
  $ChannelAppViewer,
  $ChannelAppViewerAnimationService,
  $ChannelBackgroundAppViewer,
  $CustomPositionAppViewer,
  $GlobalAppsAppViewer,
  $ModalAppViewer,
  $SidebarAppService,
  $UserAppGuard,
};
