import { ApolloClient } from '@apollo/client';
import { ApolloLink } from '@apollo/client/link';
import { isSubscriptionOperation } from '@apollo/client/utilities';
import { watchTruthy } from '#core/container/reactions.ts';
import type { AuthTokenProvider } from '../auth/auth-token-provider.ts';
import type { Endpoint } from '../endpoints/endpoint.ts';
import { createGraphQlCache } from './graphql-cache.ts';
import { HttpTransport } from './http-transport.ts';
import { Mv3Client } from './mv3-client.ts';
import { SubscriptionTransport } from './subscription-transport.ts';

interface ClientOptions {
  readonly endpoint: Endpoint;
  readonly authTokenProvider: AuthTokenProvider;
  readonly withSubscriptionClient: boolean;
  /** Delays queries that the first screen doesn't need. */
  readonly started?: Promise<unknown>;
}

/** The client for a login. Sends every new token to the open socket. */
export class AuthenticatedMv3Client extends Mv3Client {
  constructor({ endpoint, authTokenProvider, withSubscriptionClient, started }: ClientOptions) {
    const http = new HttpTransport(endpoint.urls.graphQl, authTokenProvider, started);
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

  /**
   * Checks within seconds whether the connection still works. Called when it may have been lost or restored unnoticed.
   */
  checkLine(): void {
    this.subscriptionClient?.checkLine();
  }

  /** Closes the socket and connects again with the current token. */
  reconnect(): void {
    this.subscriptionClient?.reconnect();
  }
}

/** Creates clients for an endpoint. A login, its session renewals and all other requests each use their own. */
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
    // Otherwise, watched queries would also emit loading states that no component shows.
    defaultOptions: { watchQuery: { notifyOnNetworkStatusChange: false } },
  });
}
