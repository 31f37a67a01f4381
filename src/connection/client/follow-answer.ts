import type { OperationVariables } from '@apollo/client';
import { computed, observable } from 'mobx';
import { Disposable } from '#core/foundation/disposable.ts';
import type { AuthenticatedClientService } from './authenticated-client-service.ts';
import { logCallError } from './call-errors.ts';
import type { QueryOperation } from './graphql-operation.ts';
import { type CurrentAnswer, type FollowOptions, keepCurrent } from './keep-current.ts';
import { primaryDataOf } from './mv3-client.ts';

export interface FollowedAnswer<TPrimary> extends Omit<CurrentAnswer, 'change' | 'restart'> {
  /** Observable. Undefined until the query has been answered. */
  readonly value: TPrimary | undefined;
  /** Changes the answer because of an event. Does nothing before there is one. */
  change(change: (value: TPrimary) => TPrimary): void;
}

/**
 * Like `keepCurrent`, but for an answer whose records events change in the cache. The cache has the latest value, so
 * nothing else needs to keep it.
 */
export function followAnswer<TPrimary, TData, TVariables extends OperationVariables>(
  connection: AuthenticatedClientService,
  operation: QueryOperation<TPrimary, TData, TVariables>,
  variables: TVariables,
  options: FollowOptions<TPrimary> = {},
): FollowedAnswer<TPrimary> {
  const { currentMv3Client } = connection;
  const dispose = Disposable.fn();
  const cached = dispose.track(currentMv3Client.watchQuery(operation, variables, 'cache-only'));
  /** Shown until the cache has notified its watchers, which it only does if the answer is complete. */
  const latest = observable.box<TPrimary | undefined>(undefined, { deep: false });
  const current = dispose.track(
    keepCurrent(connection, operation, variables, {
      onFirstError: error => logCallError(`No answer about ${operation.primaryResultPath.join('.')}`, error),
      ...options,
      onAnswer: answer => latest.set(answer),
    }),
  );
  const value = computed(() =>
    typeof cached.value === 'object' ? primaryDataOf(operation, cached.value) : latest.get(),
  );
  return {
    dispose,
    refetch: current.refetch,
    get state() {
      return current.state;
    },
    get value() {
      return value.get();
    },
    change: change => currentMv3Client.changeAnswer(operation, variables, change),
  };
}
