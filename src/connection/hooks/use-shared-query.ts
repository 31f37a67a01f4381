import type { ApolloClient, ObservableQuery, OperationVariables } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { print } from '@apollo/client/utilities';
import type { DocumentNode } from 'graphql';
import { useSyncExternalStore } from 'react';
import type { QueryOperation, VariableArguments } from '../client/graphql-operation.ts';
import { type GraphQlQueryState, readAnswer } from './use-graphql-query.ts';

/**
 * For rows that show the same data as many others: equal queries share one. After every write the cache checks each
 * query for changes, and a long history would have thousands.
 */
export function useSharedQuery<TPrimary, TData, TVariables extends OperationVariables>(
  operation: QueryOperation<TPrimary, TData, TVariables>,
  ...[variables]: VariableArguments<TVariables>
): Pick<GraphQlQueryState<TPrimary, TData, TVariables>, 'data' | 'error'> {
  const { subscribe, read } = sharedQuery(useApolloClient(), operation.document, variables);
  const { data, error } = useSyncExternalStore(subscribe, read);
  return readAnswer(operation, data as TData | undefined, error);
}

interface SharedQuery {
  readonly subscribe: (notify: () => void) => () => void;
  readonly read: () => ObservableQuery.Result<unknown>;
}

/** A new login has a new client, and finds nothing of the last one. */
const queriesByClient = new WeakMap<ApolloClient, Map<string, SharedQuery>>();

export function sharedQuery(client: ApolloClient, document: DocumentNode, variables?: OperationVariables): SharedQuery {
  const queries = queriesByClient.get(client) ?? new Map<string, SharedQuery>();
  queriesByClient.set(client, queries);
  const key = print(document) + JSON.stringify(variables);
  const known = queries.get(key);
  if (known) return known;

  const query = client.watchQuery<unknown>({ query: document, variables, fetchPolicy: 'cache-first' });
  const shared: SharedQuery = {
    read: () => query.getCurrentResult(),
    subscribe: notify => {
      const isTriedAgain = query.hasObservers() && query.getCurrentResult().error;
      const subscription = query.subscribe(notify);
      if (isTriedAgain) query.refetch().catch(() => {});
      // A row that moves is unmounted, and mounted again at once.
      return () =>
        setTimeout(() => {
          subscription.unsubscribe();
          if (!query.hasObservers()) queries.delete(key);
        });
    },
  };
  queries.set(key, shared);
  return shared;
}
