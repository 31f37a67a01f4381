import type { ApolloClient, FetchPolicy, OperationVariables, WatchQueryFetchPolicy } from '@apollo/client';
import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { ApolloLink } from '@apollo/client/link';
import type { Observable } from '@apollo/client/utilities';
import { firstValueFrom } from 'rxjs';
import { Disposable } from '#core/foundation/disposable.ts';
import { type Event, EventEmitter } from '#core/foundation/event-emitter.ts';
import { getAtPath, replaceAtPath } from '#core/foundation/get-at-path.ts';
import { RecentChanges } from '#core/foundation/recent-changes.ts';
import { errorResult, okResult, type Result, ResultPromise } from '#core/foundation/result.ts';
import type { CallContext } from './call-context.ts';
import { type CallError, type ErrorOf, OutOfReachError } from './call-errors.ts';
import type {
  GraphQlOperation,
  MutationOperation,
  OperationKind,
  QueryOperation,
  SubscriptionOperation,
  VariableArguments,
} from './graphql-operation.ts';
import { ObservableQueryValue } from './observable-query-value.ts';
import { createReplayLink } from './replay-link.ts';
import type { SubscriptionClientState, SubscriptionTransport } from './subscription-transport.ts';

interface Answer<TPrimary, TData> {
  readonly primaryData: TPrimary;
  readonly data: TData;
}

interface SubscriptionHandlers<TPrimary> {
  readonly next?: (primaryData: TPrimary) => void;
  readonly error?: (error: unknown) => void;
  /**
   * Returns false for events that don't need to update the cached records. Saves time where events come often, because
   * every update visits all watchers of the cache.
   */
  readonly isForCache?: (primaryData: TPrimary) => boolean;
}

export type QueryArguments = [fetchPolicy?: FetchPolicy, context?: CallContext];

type PrimaryResult<TPrimary> = ResultPromise<TPrimary, ErrorOf<TPrimary>>;

/**
 * Sends requests to the service. Methods never reject: they return either the data or an error.
 *
 * Answers to queries are read from the cache. Changes and events update the cache, but are passed on as they arrived,
 * because reading them from the cache takes as long as writing them.
 */
export class Mv3Client {
  readonly dispose = Disposable.fn();
  readonly onDisconnectedFirst: Event<[wasForbidden: boolean]>;
  /** How events have changed the cached records. */
  private readonly cacheChanges = new RecentChanges();

  constructor(
    readonly client: ApolloClient,
    protected readonly subscriptionClient?: SubscriptionTransport,
  ) {
    client.setLink(createReplayLink(this.cacheChanges).concat(client.link));
    this.onDisconnectedFirst = subscriptionClient?.onDisconnectedFirst ?? new EventEmitter();
    this.dispose.track(subscriptionClient);
    this.dispose.track(() => {
      client.stop();
      client.cache.reset({ discardWatches: true });
    });
  }

  get subscriptionClientState(): SubscriptionClientState {
    return this.subscriptionClient?.state ?? { kind: 'disconnected' };
  }

  query<TPrimary, TData, TVariables extends OperationVariables>(
    operation: QueryOperation<TPrimary, TData, TVariables>,
    ...[variables, fetchPolicy, context]: VariableArguments<TVariables, QueryArguments>
  ): Promise<Result<Answer<TPrimary, TData>, CallError>> {
    return this.answerOf(operation, () =>
      this.client.query<TData>({ query: operation.document, variables, ...(fetchPolicy && { fetchPolicy }), context }),
    );
  }

  mutate<TPrimary, TData, TVariables extends OperationVariables>(
    operation: MutationOperation<TPrimary, TData, TVariables>,
    ...[variables, context]: VariableArguments<TVariables, [context?: CallContext]>
  ): Promise<Result<Answer<TPrimary, TData>, CallError>> {
    return this.answerOf(operation, async () => {
      const { data, errors } = await firstValueFrom(this.send(operation, variables, context));
      if (errors?.length) throw new CombinedGraphQLErrors({ data, errors });
      if (data) this.updateCache('ROOT_MUTATION', operation, variables, data);
      return { data: data ?? undefined };
    });
  }

  queryWithResultPromise<TPrimary, TData, TVariables extends OperationVariables>(
    operation: QueryOperation<TPrimary, TData, TVariables>,
    ...args: VariableArguments<TVariables, QueryArguments>
  ): PrimaryResult<TPrimary> {
    return primaryResult(this.query(operation, ...args));
  }

  mutateWithResultPromise<TPrimary, TData, TVariables extends OperationVariables>(
    operation: MutationOperation<TPrimary, TData, TVariables>,
    ...args: VariableArguments<TVariables, [context?: CallContext]>
  ): PrimaryResult<TPrimary> {
    return primaryResult(this.mutate(operation, ...args));
  }

  /** Subscribes to events. Handlers are optional, because some events only update the cache. */
  subscribeToPrimaryData<TPrimary, TData, TVariables extends OperationVariables>(
    operation: SubscriptionOperation<TPrimary, TData, TVariables>,
    ...[variables, handlers = {}]: VariableArguments<TVariables, [handlers?: SubscriptionHandlers<TPrimary>]>
  ): Disposable {
    const fail = (error: unknown) => handlers.error?.(error);
    const subscription = this.send(operation, variables).subscribe({
      next: ({ data, errors }) => {
        if (errors?.length) return fail(new CombinedGraphQLErrors({ data, errors }));
        const primaryData = data && primaryDataOf(operation, data);
        if (!primaryData) return fail(new Error('An event came without its data'));
        if (handlers.isForCache?.(primaryData) ?? true) {
          this.changeCache(() => this.updateCache('ROOT_SUBSCRIPTION', operation, variables, data));
        }
        handlers.next?.(primaryData);
      },
      error: fail,
    });
    return { dispose: () => subscription.unsubscribe() };
  }

  /** Changes the cached answer to a query because of an event. An answer that is still on its way is changed as well. */
  changeAnswer<TPrimary, TData, TVariables extends OperationVariables>(
    { document: query, primaryResultPath: path }: QueryOperation<TPrimary, TData, TVariables>,
    variables: TVariables,
    change: (primaryData: TPrimary) => TPrimary,
  ): void {
    const changeData = (data: unknown) => data && replaceAtPath(data, path, change(getAtPath(data, path) as TPrimary));
    this.changeCache(() => this.client.cache.updateQuery<unknown>({ query, variables }, changeData));
  }

  watchQuery<TPrimary, TData, TVariables extends OperationVariables>(
    operation: QueryOperation<TPrimary, TData, TVariables>,
    ...[variables, fetchPolicy]: VariableArguments<TVariables, [fetchPolicy?: WatchQueryFetchPolicy]>
  ): ObservableQueryValue<TData> {
    return new ObservableQueryValue(
      this.client.watchQuery<TData>({ query: operation.document, variables, ...(fetchPolicy && { fetchPolicy }) }),
    );
  }

  private send<TPrimary, TData, TVariables extends OperationVariables>(
    { document }: GraphQlOperation<OperationKind, TPrimary, TData, TVariables>,
    variables: TVariables | undefined,
    context?: CallContext,
  ): Observable<ApolloLink.Result<TData>> {
    const { client } = this;
    const answers = ApolloLink.execute(client.link, { query: document, variables, context }, { client });
    return answers as Observable<ApolloLink.Result<TData>>;
  }

  private changeCache(change: () => void): void {
    this.cacheChanges.note(change);
    change();
  }

  /** Updates the cached records with an answer. The answer itself isn't kept. */
  private updateCache<TPrimary, TData, TVariables extends OperationVariables>(
    dataId: 'ROOT_MUTATION' | 'ROOT_SUBSCRIPTION',
    { document }: GraphQlOperation<OperationKind, TPrimary, TData, TVariables>,
    variables: TVariables | undefined,
    result: TData,
  ): void {
    this.client.cache.batch({
      update(cache) {
        cache.write({ query: document, variables, result, dataId });
        cache.evict({ id: dataId });
      },
    });
  }

  private async answerOf<TPrimary, TData, TVariables>(
    operation: GraphQlOperation<OperationKind, TPrimary, TData, TVariables>,
    call: () => Promise<{ data?: TData | undefined }>,
  ): Promise<Result<Answer<TPrimary, TData>, CallError>> {
    try {
      const { data } = await call();
      const primaryData = data && primaryDataOf(operation, data);
      // Null is a valid answer, a missing field isn't.
      if (data === undefined || primaryData === undefined) return errorResult({ kind: 'GraphQlErrors', errors: [] });
      return okResult({ primaryData, data });
    } catch (error) {
      if (CombinedGraphQLErrors.is(error)) return errorResult({ kind: 'GraphQlErrors', errors: error.errors });
      // Requests that were running when the member logged out count as unanswered.
      return errorResult({ kind: 'NetworkError', error: this.dispose.disposed ? new OutOfReachError(error) : error });
    }
  }
}

export function primaryDataOf<TPrimary, TData, TVariables>(
  operation: GraphQlOperation<OperationKind, TPrimary, TData, TVariables>,
  data: TData,
): TPrimary {
  return getAtPath(data, operation.primaryResultPath) as TPrimary;
}

function primaryResult<TPrimary, TData>(
  answer: Promise<Result<Answer<TPrimary, TData>, CallError>>,
): PrimaryResult<TPrimary> {
  const toPrimary = ({ primaryData }: Answer<TPrimary, TData>): Result<TPrimary, ErrorOf<TPrimary>> => {
    const error = (primaryData as { error?: unknown } | null)?.error;
    return error ? errorResult({ kind: 'DomainError', error } as ErrorOf<TPrimary>) : okResult(primaryData);
  };
  return new ResultPromise(answer.then(result => result.flatMap(toPrimary) as Result<TPrimary, ErrorOf<TPrimary>>));
}
