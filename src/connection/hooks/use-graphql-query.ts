import type { OperationVariables, WatchQueryFetchPolicy } from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import { useCallback } from 'react';
import type { NetworkError } from '../client/call-errors.ts';
import type { QueryOperation, VariableArguments } from '../client/graphql-operation.ts';
import { primaryDataOf } from '../client/mv3-client.ts';

type QueryState<TData, TVariables extends OperationVariables> = useQuery.Result<TData, TVariables>;

export type GraphQlQueryState<TPrimary, TData, TVariables extends OperationVariables> = Pick<
  QueryState<TData, TVariables>,
  'loading' | 'fetchMore'
> & {
  readonly data: TPrimary | undefined;
  readonly error: NetworkError | undefined;
  /** Repeats the query. Never rejects. If it fails, the data stays unchanged. */
  refetch(): Promise<TPrimary | undefined>;
};

type FurtherOptions = Pick<useQuery.Base.Options, 'skip' | 'errorPolicy' | 'nextFetchPolicy'>;

export function useGraphQlQuery<TPrimary, TData, TVariables extends OperationVariables>(
  operation: QueryOperation<TPrimary, TData, TVariables>,
  ...[variables, fetchPolicy, options]: VariableArguments<
    TVariables,
    [fetchPolicy?: WatchQueryFetchPolicy, options?: FurtherOptions]
  >
): GraphQlQueryState<TPrimary, TData, TVariables> {
  return useQueryState(operation, { ...options, variables, ...(fetchPolicy && { fetchPolicy }) });
}

/** Sends a query without reading from or writing to the cache. */
export function useUncachedQuery<TPrimary, TData, TVariables extends OperationVariables>(
  operation: QueryOperation<TPrimary, TData, TVariables>,
  variables: TVariables | undefined,
): GraphQlQueryState<TPrimary, TData, TVariables> {
  return useQueryState(operation, { variables, fetchPolicy: 'no-cache' });
}

function useQueryState<TPrimary, TData, TVariables extends OperationVariables>(
  operation: QueryOperation<TPrimary, TData, TVariables>,
  options: useQuery.Base.Options,
): GraphQlQueryState<TPrimary, TData, TVariables> {
  const { data, error, loading, fetchMore, refetch } = useQuery(
    operation.document,
    options as useQuery.Options<TData, TVariables>,
  );
  return {
    ...readAnswer(operation, data as TData | undefined, error),
    loading,
    fetchMore,
    refetch: useCallback(
      () =>
        refetch().then(
          ({ data }) => readAnswer(operation, data as TData | undefined).data,
          () => undefined,
        ),
      [refetch, operation],
    ),
  };
}

/** Returns the primary data and the error. Missing data also counts as an error, because no component could show it. */
export function readAnswer<TPrimary, TData, TVariables>(
  operation: QueryOperation<TPrimary, TData, TVariables>,
  data: TData | undefined,
  error?: unknown,
): { readonly data: TPrimary | undefined; readonly error: NetworkError | undefined } {
  try {
    return {
      data: data && primaryDataOf(operation, data),
      error: error ? { kind: 'NetworkError', error } : undefined,
    };
  } catch (error) {
    return { data: undefined, error: { kind: 'NetworkError', error } };
  }
}
