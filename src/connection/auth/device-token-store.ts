import type { Environment } from '#core/environment/environment.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { $Environment, $LocalStorage } from '#core/service-ids.ts';
import { readCookie, removeCookie } from '#core/storage/cookies.ts';
import type { LocalStorage } from '#core/storage/local-storage.ts';
import { identitySerializer } from '#core/storage/serializers.ts';
import { StorageKey } from '#core/storage/storage-key.ts';
import { serverOrigins } from '#shared/deployment.ts';
import type { CurrentEndpointStore } from '../endpoints/current-endpoint-store.ts';
import type { Endpoint } from '../endpoints/endpoint.ts';
import { $CurrentEndpointStore } from '../service-ids.ts';

const deviceTokenKey = new StorageKey({ name: 'mvJwt', serializer: identitySerializer });

interface DeviceTokenInfo {
  readonly deviceToken: string;
  readonly endpoint: Endpoint;
}

/** Stores the token with which this device logs in again without a password. */
export class DeviceTokenStore {
  static readonly inject = [$CurrentEndpointStore, $LocalStorage, $Environment] as const;

  private readonly removedElsewhereEmitter = new EventEmitter<[deviceToken: string]>();
  /** Emitted when another window of this browser has removed the token. */
  readonly onRemovedElsewhere = this.removedElsewhereEmitter.asEvent();

  private deviceToken: string | undefined;
  /**
   * True if no login was stored when the page was opened, so that it shows the login form. A token stored since then
   * belongs to another window.
   */
  private readonly startedWithForm = window.landingMessages !== undefined;

  constructor(
    private readonly endpoints: CurrentEndpointStore,
    private readonly storage: LocalStorage,
    private readonly environment: Environment,
  ) {
    window.addEventListener('storage', ({ key, oldValue, newValue }) => {
      if (key !== deviceTokenKey.id || !oldValue || newValue !== null) return;
      if (this.deviceToken === oldValue) this.deviceToken = undefined;
      this.removedElsewhereEmitter.emit(oldValue);
    });
    this.takeHandedOverLogin();
  }

  async getDeviceTokenInfo(): Promise<DeviceTokenInfo | undefined> {
    const { messengerSystemAppInterface: desktopEdition } = this.environment;
    this.deviceToken ??= desktopEdition?.client.pageData.deviceToken;
    if (!this.startedWithForm) this.deviceToken ??= this.entry.get();
    return this.deviceToken ? { deviceToken: this.deviceToken, endpoint: this.endpoints.currentEndpoint } : undefined;
  }

  setDeviceToken(deviceToken: string): void {
    this.deviceToken = deviceToken;
    this.entry.set(deviceToken);
  }

  /**
   * Removes the token after a logout. A different stored token stays, because another window may have logged in since.
   */
  clearDeviceToken(deviceToken: string): void {
    if (this.deviceToken === deviceToken) this.deviceToken = undefined;
    if (this.entry.get() === deviceToken) this.entry.reset();
  }

  /**
   * A login page in a tab of its own passes on the login in a cookie. That login is newer than the stored one and
   * replaces it. The copies under the names of the servers are only removed, because they may be a year old.
   */
  private takeHandedOverLogin(): void {
    for (const server of Object.keys(serverOrigins)) {
      removeCookie(deviceTokenKey.getIdForNamespace(server.toLowerCase()));
    }
    const deviceToken = readCookie(deviceTokenKey.id);
    if (deviceToken && !this.startedWithForm) this.entry.set(deviceToken);
  }

  private get entry() {
    return this.storage.getEntry(deviceTokenKey);
  }
}
