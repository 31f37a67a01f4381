/*
 * Binds the notification services to their ids, as single instances within the logged-in scope.
 */
import { bindServiceIds } from '#core/container/binding-scope.ts';
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { $NotificationBarService, $NotificationsComponents, $PushNotificationsService } from '../service-ids.ts';
import { NotificationBarService } from './notification-bar-service.ts';
import { NotificationsComponents } from './notifications-components.ts';
import { PushNotificationsService } from './push-notifications-service.ts';

export function registerServices({ loggedInScope }: Mv3Container): void {
  // PushNotificationsService does its work from its constructor, so it is bound with autostart and
  // doesn't wait for someone to request it. NotificationsComponents is bound without autostart.
  bindServiceIds(
    { $PushNotificationsService, $NotificationsComponents, $NotificationBarService },
    {
      $PushNotificationsService: loggedInScope.toSingletonAutostart(PushNotificationsService),
      $NotificationsComponents: loggedInScope.toSingleton(NotificationsComponents),
      $NotificationBarService: loggedInScope.toSingletonAutostart(NotificationBarService),
    },
  );
}
