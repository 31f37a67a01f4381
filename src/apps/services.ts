import { bindServiceIds } from '#core/container/binding-scope.ts';
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { AppRequests } from './app-requests.ts';
import { AppService } from './app-service.ts';
import { ChannelAppViewerAnimationService } from './channel/channel-app-viewer-animation-service.ts';
import {
  $AppRequests,
  $AppService,
  $ChannelAppViewer,
  $ChannelAppViewerAnimationService,
  $CustomPositionAppViewer,
  $GlobalAppsAppViewer,
  $ModalAppViewer,
} from './service-ids.ts';
import { ChannelAppViewer } from './viewers/channel-app-viewer.ts';
import { CustomPositionAppViewer } from './viewers/custom-position-app-viewer.ts';
import { GlobalAppsAppViewer } from './viewers/global-apps-app-viewer.ts';
import { ModalAppViewer } from './viewers/modal-app-viewer.ts';

export const appsServices = {
  registerServices({ loggedInScope }: Mv3Container): void {
    bindServiceIds(
      {
        $AppService,
        $AppRequests,
        $ChannelAppViewer,
        $ChannelAppViewerAnimationService,
        $CustomPositionAppViewer,
        $GlobalAppsAppViewer,
        $ModalAppViewer,
      },
      {
        $ChannelAppViewer: loggedInScope.toSingleton(ChannelAppViewer),
        $ChannelAppViewerAnimationService: loggedInScope.toSingleton(ChannelAppViewerAnimationService),
        $GlobalAppsAppViewer: loggedInScope.toSingleton(GlobalAppsAppViewer),
        $AppService: loggedInScope.toSingletonAutostart(AppService),
        $AppRequests: loggedInScope.toSingleton(AppRequests),
        $CustomPositionAppViewer: loggedInScope.toSingleton(CustomPositionAppViewer),
        $ModalAppViewer: loggedInScope.toSingleton(ModalAppViewer),
      },
    );
  },
};
