import { Disposable } from '#core/foundation/disposable.ts';
import { $LocalStorage } from '#core/service-ids.ts';
import type { LocalStorage } from '#core/storage/local-storage.ts';
import { identitySerializer } from '#core/storage/serializers.ts';
import { StorageKey } from '#core/storage/storage-key.ts';
import { $AuthService, $DeviceTokenStore } from '../service-ids.ts';
import type { AuthService } from './auth-service.ts';
import type { DeviceTokenStore } from './device-token-store.ts';

const lastNickKey = new StorageKey({ name: 'lastLoggedInNick', serializer: identitySerializer });
const lastDeviceTokenKey = new StorageKey({ name: 'lastUsedDeviceToken', serializer: identitySerializer });

/** Stores the last login, so that the login page can offer it again with one press. */
export class LastLoginStorage {
  static readonly inject = [$AuthService, $DeviceTokenStore, $LocalStorage] as const;

  readonly dispose = Disposable.fn();

  attempt: { readonly nick: string; readonly deviceToken: string } | undefined;

  constructor(
    auth: AuthService,
    deviceTokens: DeviceTokenStore,
    private readonly storage: LocalStorage,
  ) {
    const keepDeviceToken = async () => {
      const info = await deviceTokens.getDeviceTokenInfo();
      if (info) this.setLastUsedDeviceToken(info.deviceToken);
    };
    this.dispose.track(
      auth.onBeforeVoluntaryLogout.sub(({ logoutOptions, waitOnPromise }) => {
        if (logoutOptions.disableConvenienceLogin) this.setLastUsedDeviceToken(undefined);
        else waitOnPromise(keepDeviceToken());
      }),
    );
  }

  /**
   * Called when a login failed because the service couldn't be reached. The login page then offers it again without
   * typing.
   */
  offerAttemptAgain(): void {
    if (!this.attempt) return;
    this.setLastUsedNick(this.attempt.nick);
    this.setLastUsedDeviceToken(this.attempt.deviceToken);
  }

  getLastedUsedNick(): string | undefined {
    return this.storage.getEntry(lastNickKey).get();
  }

  setLastUsedNick(nick: string): void {
    this.storage.getEntry(lastNickKey).set(nick);
  }

  setLastUsedDeviceToken(deviceToken: string | undefined): void {
    this.storage.getEntry(lastDeviceTokenKey).set(deviceToken);
  }
}
