/*
 * Binds the services of the system apps for the time of a login.
 */
import { bindServiceIds } from '#core/container/binding-scope.ts';
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { $EngagementAppView, $GlobalAppView, $SystemAppService } from '../service-ids.ts';
import { EngagementAppView } from './engagement-app-view.ts';
import { GlobalAppView } from './global-app-view.ts';
import { SystemAppService } from './system-app-service.ts';

/**
 * Two of them start without being asked for. `SystemAppService` needs this, because its
 * constructor registers the commands and deep links that lead to the apps.
 */
export const systemAppServices = {
  registerServices({ loggedInScope }: Mv3Container): void {
    bindServiceIds(
      { $EngagementAppView, $GlobalAppView, $SystemAppService },
      {
        $EngagementAppView: loggedInScope.toSingletonAutostart(EngagementAppView),
        $GlobalAppView: loggedInScope.toSingleton(GlobalAppView),
        $SystemAppService: loggedInScope.toSingletonAutostart(SystemAppService),
      },
    );
  },
};
