import { computed } from 'mobx';
import type { I18n } from '#core/i18n/i18n.ts';
import type { NativeShell } from '#core/native/native-shell.ts';
import { $I18n, $NativeShell } from '#core/service-ids.ts';
import { $PushNotificationsService } from '../service-ids.ts';
import { createAndroidNotificationChannels } from './create-android-notification-channels.ts';
import { NotificationBarProvider } from './notification-bar-provider.tsx';
import { NotificationConfirmBox } from './notification-confirm-box.tsx';
import type { PushNotificationsService } from './push-notifications-service.ts';

/** Provides the notification components that other features use. */
export class NotificationsComponents {
  static readonly inject = [$PushNotificationsService, $I18n, $NativeShell] as const;

  readonly NotificationBarProvider = NotificationBarProvider;
  readonly NotificationConfirmBox = NotificationConfirmBox;

  constructor(
    private readonly push: PushNotificationsService,
    i18n: I18n,
    shell: NativeShell,
  ) {
    createAndroidNotificationChannels(shell, i18n);
  }

  /** The box is only shown to members who have neither allowed nor denied push messages. */
  @computed get showConfirmBox(): boolean {
    return this.push.status === 'undecided';
  }
}
