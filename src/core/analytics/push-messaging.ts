import type { Disposable } from '../foundation/disposable.ts';
import type { PushPort, ShellPlatform } from '../native/native-shell.ts';
import type { LocalStorage } from '../storage/local-storage.ts';
import { booleanSerializer } from '../storage/serializers.ts';
import { StorageKey } from '../storage/storage-key.ts';

export type NotificationPermission = 'granted' | 'denied' | 'undecided';

const allowedNotificationOnce = new StorageKey({ name: 'allowedNotificationOnce', serializer: booleanSerializer });

/**
 * Wraps the push interface of the platform. Converts its answers, and remembers whether the permission was ever
 * granted.
 */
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

/** Converts the platform's answer. "undecided" means that the system can still ask the member. */
function mapNotificationPermission(answer: string): NotificationPermission {
  if (answer === 'prompt' || answer === 'prompt-with-rationale') return 'undecided';
  return answer as NotificationPermission;
}
