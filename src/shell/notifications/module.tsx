import { ModuleDefinition } from '#core/modules/module-definition.ts';
import { deepLinkingModule } from '../deep-links/module.tsx';
import {
  $NotificationBarService,
  $NotificationsComponents,
  $PushNotificationsService,
  $PushTokenService,
} from '../service-ids.ts';
import { PushTokenService } from './push-token-service.ts';

export const notificationsModule = new ModuleDefinition({
  name: 'Notifications module',
  loadEvent: 'onLogin',
  dependencies: [deepLinkingModule],
  providedServices: { $NotificationBarService, $NotificationsComponents, $PushNotificationsService },
  loadStatic: ({ globalScope }) => globalScope.bind($PushTokenService).toSingletonAutostart(PushTokenService),
  load: { from: () => import('./services.ts') },
});
