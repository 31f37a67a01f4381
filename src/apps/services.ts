import { bindServiceIds } from '#core/container/binding-scope.ts';
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { AppRequests } from './app-requests.ts';
import { AppService } from './app-service.ts';
import { $AppRequests, $AppService, $CustomPositionAppViewer, $ModalAppViewer } from './service-ids.ts';
import { CustomPositionAppViewer } from './viewers/custom-position-app-viewer.ts';
import { ModalAppViewer } from './viewers/modal-app-viewer.ts';

export const appsServices = {
  registerServices({ loggedInScope }: Mv3Container): void {
    bindServiceIds(
      { $AppService, $AppRequests, $CustomPositionAppViewer, $ModalAppViewer },
      {
        $AppService: loggedInScope.toSingletonAutostart(AppService),
        $AppRequests: loggedInScope.toSingleton(AppRequests),
        $CustomPositionAppViewer: loggedInScope.toSingleton(CustomPositionAppViewer),
        $ModalAppViewer: loggedInScope.toSingleton(ModalAppViewer),
      },
    );
  },
};
