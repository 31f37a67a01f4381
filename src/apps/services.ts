/*
 * Binds the ids of the apps module to the classes that implement them, once a container passes its
 * logged-in scope to registerServices. Nothing is constructed in this code: each entry only tells
 * the scope which class belongs to an id, and other code then asks for the id instead of importing
 * the class. AppService and AppsDeeplinkHandler are registered through the autostart variant, the
 * other classes through the plain singleton one.
 */
import { bindServiceIds } from '#core/container/binding-scope.ts';
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { AppOpener } from './app-opener.ts';
import { AppRequests } from './app-requests.ts';
import { AppService } from './app-service.ts';
import { AppsDeeplinkHandler } from './apps-deeplink-handler.ts';
import { ChannelAppViewerAnimationService } from './channel/channel-app-viewer-animation-service.ts';
import { UserAppGuard } from './frame/user-app-guard.ts';
import { appsServiceIds } from './service-ids.ts';
import { SidebarAppService } from './sidebar-app-service.ts';
import { ChannelAppViewer } from './viewers/channel-app-viewer.ts';
import { ChannelBackgroundAppViewer } from './viewers/channel-background-app-viewer.ts';
import { CustomPositionAppViewer } from './viewers/custom-position-app-viewer.ts';
import { GlobalAppsAppViewer } from './viewers/global-apps-app-viewer.ts';
import { ModalAppViewer } from './viewers/modal-app-viewer.ts';

export const appsServices = {
  registerServices({ loggedInScope }: Mv3Container): void {
    // One shared instance matters for classes with state. SidebarAppService, for example, keeps
    // its waiting apps in a field, so a second instance wouldn't find an app that the first one
    // has put there.
    bindServiceIds(appsServiceIds, {
      $AppOpener: loggedInScope.toSingleton(AppOpener),
      $AppRequests: loggedInScope.toSingleton(AppRequests),
      $AppsDeeplinkHandler: loggedInScope.toSingletonAutostart(AppsDeeplinkHandler),
      $AppService: loggedInScope.toSingletonAutostart(AppService),
      $ChannelAppViewer: loggedInScope.toSingleton(ChannelAppViewer),
      $ChannelAppViewerAnimationService: loggedInScope.toSingleton(ChannelAppViewerAnimationService),
      $ChannelBackgroundAppViewer: loggedInScope.toSingleton(ChannelBackgroundAppViewer),
      $CustomPositionAppViewer: loggedInScope.toSingleton(CustomPositionAppViewer),
      $GlobalAppsAppViewer: loggedInScope.toSingleton(GlobalAppsAppViewer),
      $ModalAppViewer: loggedInScope.toSingleton(ModalAppViewer),
      $SidebarAppService: loggedInScope.toSingleton(SidebarAppService),
      $UserAppGuard: loggedInScope.toSingleton(UserAppGuard),
    });
  },
};
