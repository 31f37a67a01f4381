import type { AuthService } from '#connection/auth/auth-service.ts';
import { AuthTokenProvider } from '#connection/auth/auth-token-provider.ts';
import type { Mv3ApolloClientFactory } from '#connection/client/client-factory.ts';
import type { CurrentEndpointStore } from '#connection/endpoints/current-endpoint-store.ts';
import { removeFirebaseId } from '#connection/operations/push-tokens.ts';
import { $AuthService, $CurrentEndpointStore, $Mv3ApolloClientFactory } from '#connection/service-ids.ts';
import { watchValue } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { $LocalStorage } from '#core/service-ids.ts';
import type { LocalStorage } from '#core/storage/local-storage.ts';
import { identitySerializer } from '#core/storage/serializers.ts';
import { StorageKey } from '#core/storage/storage-key.ts';

const lastPushTokenKey = new StorageKey({
  name: 'lastPushToken',
  serializer: identitySerializer,
  cookieExpires: { inDays: 365 },
});

/** Removes the device's push token from the service when no one is logged in. */
export class PushTokenService {
  static readonly inject = [$LocalStorage, $Mv3ApolloClientFactory, $CurrentEndpointStore, $AuthService] as const;

  readonly dispose = Disposable.fn();

  private readonly lastToken;
  /** The token that is being removed. Undefined if the next member has registered it again. */
  private tokenToRemove: string | undefined;

  constructor(
    storage: LocalStorage,
    private readonly clientFactory: Mv3ApolloClientFactory,
    private readonly endpoints: CurrentEndpointStore,
    auth: AuthService,
  ) {
    this.lastToken = storage.getEntry(lastPushTokenKey);
    this.dispose.track(
      watchValue(
        { name: 'Remove push token if not logged in', fireImmediately: true },
        () => auth.state,
        ({ kind }) => {
          if (kind === 'loggedOut') this.removeLastToken();
        },
      ),
    );
  }

  /** Must be called before the token is registered with the service. */
  updateToken(token: string): void {
    this.tokenToRemove = undefined;
    this.lastToken.set(token);
  }

  async removeLastToken(): Promise<void> {
    const token = this.lastToken.get();
    if (token) await this.removeToken(token);
  }

  /** Removes the token from the service. If this fails, it is repeated after the next start or logout. */
  async removeToken(token: string): Promise<boolean> {
    this.tokenToRemove = token;
    const client = this.clientFactory.createClient({
      endpoint: this.endpoints.currentEndpoint,
      authTokenProvider: AuthTokenProvider.empty,
      withSubscriptionClient: false,
    });
    const answer = await client.mutate(removeFirebaseId, { instanceId: token });
    client.dispose();
    if (answer.isOk() && this.tokenToRemove === token) this.lastToken.reset();
    return answer.isOk();
  }
}
