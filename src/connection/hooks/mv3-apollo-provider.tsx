import { ApolloProvider } from '@apollo/client/react';
import { type ReactNode, useState } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import type { AuthenticatedClientService } from '../client/authenticated-client-service.ts';
import { $AuthenticatedClientService } from '../service-ids.ts';
import { SyncedCacheContext, SyncedQueryCache } from './synced-query-cache.ts';

interface Mv3ApolloProviderProps {
  readonly children: ReactNode;
}

function Mv3ApolloProviderView({
  connection,
  children,
}: Mv3ApolloProviderProps & { readonly connection: AuthenticatedClientService }) {
  const [syncedCache] = useState(() => new SyncedQueryCache());
  return (
    <ApolloProvider client={connection.currentClient}>
      <SyncedCacheContext value={syncedCache}>{children}</SyncedCacheContext>
    </ApolloProvider>
  );
}

/** Lets the components inside it send requests as the logged-in member. */
export const Mv3ApolloProvider = createInjectedComponent(
  {
    name: 'Mv3ApolloProvider',
    inject: { connection: $AuthenticatedClientService },
    props: declareProps<Mv3ApolloProviderProps>(),
  },
  Mv3ApolloProviderView,
);
