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
  load: { from: async () => (await import('./services.ts')).userDataServices },
});

export const ipDetectionModule = new ModuleDefinition({
  name: 'Ip Detection Module',
  loadEvent: 'onLogin',
  providedServices: { $IpDetectionService },
  load: { from: async () => (await import('./services.ts')).ipDetectionServices },
});
