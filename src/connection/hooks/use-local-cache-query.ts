import type { OperationVariables } from '@apollo/client';
import { useState } from 'react';
import type { QueryOperation, VariableArguments } from '../client/graphql-operation.ts';
import { type GraphQlQueryState, useUncachedQuery } from './use-graphql-query.ts';

/** A new value, or a function that returns it for the current one. */
export type CacheUpdate<T, TCurrent = T | undefined> = T | ((current: TCurrent) => T);

export function applyCacheUpdate<T, TCurrent>(update: CacheUpdate<T, TCurrent>, current: TCurrent): T {
  return typeof update === 'function' ? (update as (current: TCurrent) => T)(current) : update;
}

/**
 * Sends a query outside of the cache. The component can change the answer locally until the service sends a new one.
 */
export function useLocalCacheQuery<TPrimary, TData, TVariables extends OperationVariables>(
  operation: QueryOperation<TPrimary, TData, TVariables>,
  ...[variables]: VariableArguments<TVariables>
): GraphQlQueryState<TPrimary, TData, TVariables> & { updateCache(update: CacheUpdate<TPrimary>): void } {
  const query = useUncachedQuery(operation, variables);
  const answered = query.data;
  const [replacement, setReplacement] = useState<{ answered: TPrimary | undefined; data: TPrimary }>();
  const currentOf = (latest: typeof replacement) => (latest?.answered === answered ? latest?.data : undefined);

  return {
    ...query,
    data: currentOf(replacement) ?? answered,
    // Resets the local change here as well, because `answered` stays the same if nothing has changed on the service.
    refetch: async () => {
      const data = await query.refetch();
      if (data !== undefined) setReplacement(undefined);
      return data;
    },
    updateCache: update =>
      setReplacement(latest => ({ answered, data: applyCacheUpdate(update, currentOf(latest) ?? answered) })),
  };
}
