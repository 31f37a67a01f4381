import type { Disposable } from '../foundation/disposable.ts';
import type { PushPort, ShellPlatform } from '../native/native-shell.ts';
import type { LocalStorage } from '../storage/local-storage.ts';
import { booleanSerializer } from '../storage/serializers.ts';
import { StorageKey } from '../storage/storage-key.ts';

export type NotificationPermission = 'granted' | 'denied' | 'undecided';

const allowedNotificationOnce = new StorageKey({ name: 'allowedNotificationOnce', serializer: booleanSerializer });

/** Wraps the push port of the shell: translates its answers, and remembers that the permission was once given. */
export class PushMessaging {
  constructor(
    private readonly port: PushPort,
    private readonly platform: ShellPlatform,
    private readonly storage: LocalStorage,
  ) {}

  async getPermission(): Promise<NotificationPermission> {
    return mapNotificationPermission(await this.port.checkPermission());
  }

  async requestPermission(): Promise<NotificationPermission> {
    const permission = mapNotificationPermission(await this.port.requestPermission());
    if (permission === 'granted' && this.platform === 'android') {
      this.storage.getEntry(allowedNotificationOnce).set(true);
    }
    return permission;
  }

  getToken(): Promise<string> {
    return this.port.getToken();
  }

  onNotificationOpened(handler: (notification: { readonly data: unknown }) => void): Disposable {
    return this.port.onOpened.sub(data => handler({ data }));
  }

  onTokenRefresh(handler: (token: string) => void): Disposable {
    return this.port.onTokenReceived.sub(handler);
  }

  clearNotifications(): Promise<void> {
    return this.port.removeDelivered();
  }
}

/** The system may still ask a member who hasn't been asked, or who has only closed the question. */
function mapNotificationPermission(answer: string): NotificationPermission {
  if (answer === 'prompt' || answer === 'prompt-with-rationale') return 'undecided';
  return answer as NotificationPermission;
}
