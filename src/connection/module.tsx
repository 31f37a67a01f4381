import { createAppLoadingProvider } from '#core/modules/app-loading-provider.ts';
import { ModuleDefinition } from '#core/modules/module-definition.ts';
import { $AppLoadingProvider } from '#shell/service-ids.ts';
import {
  $IgnoreService,
  $IpDetectionService,
  $OnlineStatusService,
  $UserDataComponents,
  $UserOnlineStatusService,
  $UserService,
} from './service-ids.ts';

export const userDataModule = new ModuleDefinition({
  name: 'UserData',
  loadEvent: 'onLogin',
  providedServices: {
    $IgnoreService,
    $OnlineStatusService,
    $UserDataComponents,
    $UserOnlineStatusService,
    $UserService,
  },
  loadStatic: ({ globalScope }) =>
    globalScope
      .bind($AppLoadingProvider)
      .toConstant(createAppLoadingProvider($UserService, user => user.getCurrentUser())),
  load: { from: () => import('./services.ts') },
});

export const ipDetectionModule = new ModuleDefinition({
  name: 'Ip Detection Module',
  loadEvent: 'onLogin',
  providedServices: { $IpDetectionService },
  load: { from: () => import('./ip-detection/services.ts') },
});
