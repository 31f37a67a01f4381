import type { OperationVariables } from '@apollo/client';
import { print } from '@apollo/client/utilities';
import { useCallback, useContext, useEffect, useState, useSyncExternalStore } from 'react';
import { useService } from '#core/container/container-context.ts';
import type { CallError } from '../client/call-errors.ts';
import type { QueryOperation, VariableArguments } from '../client/graphql-operation.ts';
import { $AuthenticatedClientService } from '../service-ids.ts';
import { SyncedCacheContext } from './synced-query-cache.ts';
import { applyCacheUpdate, type CacheUpdate } from './use-local-cache-query.ts';

interface SyncedAnswer<TPrimary> {
  readonly data: TPrimary | undefined;
  readonly loading: boolean;
  /** The error of the last request. The data stays unchanged. */
  readonly error: CallError | undefined;
  /** Never rejects. */
  refetch(): Promise<void>;
  /** Does nothing before the first answer, but changes an answer that is still on its way. */
  updateCache(update: CacheUpdate<TPrimary, TPrimary>): void;
}

/**
 * Sends a query outside of the cache and shares its answer with all components that use the same query. A change by one
 * of them is visible in all.
 */
export function useSyncedCacheQuery<TPrimary, TData, TVariables extends OperationVariables>(
  operation: QueryOperation<TPrimary, TData, TVariables>,
  ...[variables]: VariableArguments<TVariables>
): SyncedAnswer<TPrimary> {
  const { currentMv3Client } = useService($AuthenticatedClientService);
  const cache = useContext(SyncedCacheContext);
  const variablesText = JSON.stringify(variables ?? {});
  const key = print(operation.document) + variablesText;
  const data = useSyncExternalStore(
    useCallback(notify => cache.subscribe(key, notify), [cache, key]),
    () => cache.read(key) as TPrimary | undefined,
  );
  const [failure, setFailure] = useState<{ readonly key: string; readonly error: CallError }>();
  const error = failure?.key === key ? failure.error : undefined;

  const refetch = useCallback(async () => {
    const take = cache.expect(key);
    // An identical query that is still running may have an older answer.
    const options = [JSON.parse(variablesText), 'no-cache', { queryDeduplication: false }] as const;
    const result = await currentMv3Client.query(operation, ...options);
    take(result.isOk() ? result.value.primaryData : undefined);
    setFailure(result.isError() ? { key, error: result.value } : undefined);
  }, [currentMv3Client, operation, variablesText, cache, key]);
  useEffect(() => void refetch(), [refetch]);

  return {
    data,
    loading: data === undefined && !error,
    error,
    refetch,
    updateCache: update => cache.update(key, current => applyCacheUpdate(update, current as TPrimary)),
  };
}
