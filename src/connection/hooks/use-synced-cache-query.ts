import type { OperationVariables } from '@apollo/client';
import { print } from '@apollo/client/utilities';
import { useCallback, useContext, useEffect, useSyncExternalStore } from 'react';
import type { QueryOperation, VariableArguments } from '../client/graphql-operation.ts';
import { SyncedCacheContext } from './synced-query-cache.ts';
import { type GraphQlQueryState, useUncachedQuery } from './use-graphql-query.ts';
import { applyCacheUpdate, type CacheUpdate } from './use-local-cache-query.ts';

/**
 * Sends a query outside of the cache and shares its answer with all components that use the same query. A change by one
 * of them is visible in all.
 */
export function useSyncedCacheQuery<TPrimary, TData, TVariables extends OperationVariables>(
  operation: QueryOperation<TPrimary, TData, TVariables>,
  ...[variables]: VariableArguments<TVariables>
): GraphQlQueryState<TPrimary, TData, TVariables> & { updateCache(update: CacheUpdate<TPrimary>): void } {
  const query = useUncachedQuery(operation, variables);
  const cache = useContext(SyncedCacheContext);
  const key = print(operation.document) + JSON.stringify(variables);
  const shared = useSyncExternalStore(
    useCallback(notify => cache.subscribe(key, notify), [cache, key]),
    () => cache.read(key) as TPrimary | undefined,
  );

  const answered = query.data;
  useEffect(() => {
    if (answered) cache.write(key, answered);
  }, [cache, key, answered]);

  const data = shared ?? answered;
  return {
    ...query,
    data,
    // Writes here as well, because the effect doesn't run if the new answer is the same as the previous one.
    refetch: async () => {
      const latest = await query.refetch();
      if (latest !== undefined) cache.write(key, latest);
      return latest;
    },
    updateCache: update =>
      cache.write(key, applyCacheUpdate(update, (cache.read(key) as TPrimary | undefined) ?? data)),
  };
}
