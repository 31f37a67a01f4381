import { ApolloClient } from '@apollo/client';
import { ApolloLink } from '@apollo/client/link';
import { isSubscriptionOperation } from '@apollo/client/utilities';
import { watchTruthy } from '#core/container/reactions.ts';
import type { AuthTokenProvider } from '../auth/auth-token-provider.ts';
import type { Endpoint } from '../endpoints/endpoint.ts';
import type { FirstScreen } from './first-screen.ts';
import { createGraphQlCache } from './graphql-cache.ts';
import { HttpTransport } from './http-transport.ts';
import { Mv3Client } from './mv3-client.ts';
import { SubscriptionTransport } from './subscription-transport.ts';

interface ClientOptions {
  readonly endpoint: Endpoint;
  readonly authTokenProvider: AuthTokenProvider;
  readonly withSubscriptionClient: boolean;
  /** What the first screen doesn't need waits for it. */
  readonly firstScreen?: FirstScreen;
}

/** A client for one login. Its socket is told about every new token. */
export class AuthenticatedMv3Client extends Mv3Client {
  constructor({ endpoint, authTokenProvider, withSubscriptionClient, firstScreen }: ClientOptions) {
    const http = new HttpTransport(endpoint.urls.graphQl, authTokenProvider, firstScreen);
    const socket = withSubscriptionClient
      ? new SubscriptionTransport(endpoint.urls.graphQlSubscription, authTokenProvider)
      : undefined;
    const link = socket
      ? ApolloLink.split(({ query }) => isSubscriptionOperation(query), socket.link, http.link)
      : http.link;
    super(createApolloClient(link), socket);

    if (socket) {
      this.dispose.track(
        watchTruthy(
          { name: 'Update subscription session token' },
          () => authTokenProvider.currentAuthToken,
          token => socket.updateToken(token),
        ),
      );
    }
    this.dispose.track(http);
  }

  /** Called when the line may have died or come back unnoticed: finds out within seconds. */
  checkLine(): void {
    this.subscriptionClient?.checkLine();
  }

  /** Drops the socket; it comes back with the token of that moment. */
  reconnect(): void {
    this.subscriptionClient?.reconnect();
  }
}

/** Makes the clients that talk to an endpoint: one for a login, one for a session's renewals, one for all the rest. */
export class Mv3ApolloClientFactory {
  createClient(options: ClientOptions): AuthenticatedMv3Client {
    return new AuthenticatedMv3Client(options);
  }
}

function createApolloClient(link: ApolloLink): ApolloClient {
  return new ApolloClient({
    link,
    cache: createGraphQlCache(),
    devtools: { enabled: false },
    // Watched values would otherwise pass through loading states that nobody shows.
    defaultOptions: { watchQuery: { notifyOnNetworkStatusChange: false } },
  });
}
