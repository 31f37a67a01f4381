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

/** Lets the login page offer the last member a login by one press. */
export class LastLoginStorage {
  static readonly inject = [$AuthService, $DeviceTokenStore, $LocalStorage] as const;

  readonly dispose = Disposable.fn();

  /** The login that is under way, and who it is for. */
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

  /** After a login that failed only because the service was out of reach: nobody has to type it again. */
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
