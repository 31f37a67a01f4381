import type { ApolloClient, FetchPolicy, OperationVariables, WatchQueryFetchPolicy } from '@apollo/client';
import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { Disposable } from '#core/foundation/disposable.ts';
import { type Event, EventEmitter } from '#core/foundation/event-emitter.ts';
import { getAtPath } from '#core/foundation/get-at-path.ts';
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
import type { SubscriptionClientState, SubscriptionTransport } from './subscription-transport.ts';

interface Answer<TPrimary, TData> {
  readonly primaryData: TPrimary;
  readonly data: TData;
}

interface SubscriptionHandlers<TPrimary> {
  readonly next?: (primaryData: TPrimary) => void;
  readonly error?: (error: unknown) => void;
  readonly complete?: () => void;
  /**
   * Returns false for events that don't need to update the cached records. Saves time where events come often, because
   * every update visits all watchers of the cache.
   */
  readonly isForCache?: (primaryData: TPrimary) => boolean;
}

export type QueryArguments = [fetchPolicy?: FetchPolicy, context?: CallContext];

type PrimaryResult<TPrimary> = ResultPromise<TPrimary, ErrorOf<TPrimary>>;

/** Sends requests to the service. Methods never reject: they return either the data or an error. */
export class Mv3Client {
  readonly dispose = Disposable.fn();
  readonly onDisconnectedFirst: Event<[wasForbidden: boolean]>;

  constructor(
    readonly client: ApolloClient,
    protected readonly subscriptionClient?: SubscriptionTransport,
  ) {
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
    return this.answerOf(operation, () =>
      this.client.mutate<TData>({ mutation: operation.document, variables, context }),
    );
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

  /**
   * Subscribes to events, which also update the cached records. Handlers are optional. They receive the original event,
   * because reading it from the cache would use memory for each event.
   */
  subscribeToPrimaryData<TPrimary, TData, TVariables extends OperationVariables>(
    operation: SubscriptionOperation<TPrimary, TData, TVariables>,
    ...[variables, handlers = {}]: VariableArguments<TVariables, [handlers?: SubscriptionHandlers<TPrimary>]>
  ): Disposable {
    const { client } = this;
    const query = operation.document;
    const subscription = client.subscribe<TData>({ query, variables, fetchPolicy: 'no-cache' }).subscribe({
      next: ({ data, error }) => {
        const primaryData = data && primaryDataOf(operation, data as TData);
        if (error || !primaryData) {
          handlers.error?.(error ?? new Error('An event came without its data'));
          return;
        }
        if (handlers.isForCache?.(primaryData) ?? true) {
          client.cache.write({ query, variables, result: data as TData, dataId: 'ROOT_SUBSCRIPTION' });
        }
        handlers.next?.(primaryData);
      },
      complete: handlers.complete,
    });
    return { dispose: () => subscription.unsubscribe() };
  }

  watchQuery<TPrimary, TData, TVariables extends OperationVariables>(
    operation: QueryOperation<TPrimary, TData, TVariables>,
    ...[variables, fetchPolicy]: VariableArguments<TVariables, [fetchPolicy?: WatchQueryFetchPolicy]>
  ): ObservableQueryValue<TData> {
    return new ObservableQueryValue(
      this.client.watchQuery<TData>({ query: operation.document, variables, ...(fetchPolicy && { fetchPolicy }) }),
    );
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
