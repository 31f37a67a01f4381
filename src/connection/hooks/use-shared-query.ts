import type { ApolloClient, ObservableQuery, OperationVariables } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { print } from '@apollo/client/utilities';
import type { DocumentNode } from 'graphql';
import { useSyncExternalStore } from 'react';
import type { QueryOperation, VariableArguments } from '../client/graphql-operation.ts';
import { type GraphQlQueryState, readAnswer } from './use-graphql-query.ts';

/**
 * Shares a query between all components that need the same data, such as the rows of a long list. The cache checks
 * every query after each write, so thousands of them would be slow.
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

/** By client, because each login has a new one that must not use old answers. */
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
      const mustRetry = query.hasObservers() && query.getCurrentResult().error;
      const subscription = query.subscribe(notify);
      if (mustRetry) query.refetch().catch(() => {});
      // Delayed, because a row that is moved gets unmounted and mounted again at once.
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
