import type { OperationVariables } from '@apollo/client';
import { observable } from 'mobx';
import { runNamedAction } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import type { AuthenticatedClientService } from './authenticated-client-service.ts';
import type { ErrorOf } from './call-errors.ts';
import type { QueryOperation, VariableArguments } from './graphql-operation.ts';
import type { QueryArguments } from './mv3-client.ts';

/**
 * Delays before a failed query is repeated, in ms. After that, it is only repeated after the next outage, because the
 * service is busy at such times.
 */
const RETRY_WAITS_MS = [2000, 10_000];

/** "failed" is only used if there is no answer at all. An older answer stays "known". */
export type AnswerState = 'loading' | 'failed' | 'known';

interface Options<TPrimary> {
  /** Called with every answer. If undefined, the query is only sent after outages, to update the cached records. */
  readonly onAnswer?: (answer: TPrimary) => void;
  /** Called if the first result is an error. The query is repeated nevertheless. */
  readonly onFirstError?: (error: ErrorOf<TPrimary>) => void;
  /**
   * Set to true if the first screen needs the answer. The query is then sent before the client can receive events, and
   * repeated as soon as it can.
   */
  readonly isUrgent?: boolean;
}

export interface CurrentAnswer extends Disposable {
  /** Observable. */
  readonly state: AnswerState;
  /**
   * Must be called for every event about the same data. If a query is running, it is sent again, because its answer may
   * be outdated.
   */
  noteEvent(): void;
  refetch(): void;
}

/**
 * Keeps the answer to a query up to date if its data changes through events. Events are lost during an outage, so the
 * query is repeated after each reconnection. The last answer is kept until then.
 */
export function keepCurrent<TPrimary, TData, TVariables extends OperationVariables>(
  connection: Pick<AuthenticatedClientService, 'currentMv3Client' | 'onReconnected' | 'started'>,
  operation: QueryOperation<TPrimary, TData, TVariables>,
  variables: TVariables,
  { onAnswer, onFirstError, isUrgent }: Options<TPrimary> = {},
): CurrentAnswer {
  // An identical query from before the outage may still be running.
  const callArguments = [variables, 'network-only', { queryDeduplication: false }] as unknown as VariableArguments<
    TVariables,
    QueryArguments
  >;
  const dispose = Disposable.fn();
  let retry = Disposable.empty;
  let requests = 0;
  let hasResult = false;
  let hadEvent = false;
  const state = observable.box<AnswerState>('loading');
  const setState = (next: AnswerState) => runNamedAction('Update the state of an answer', () => state.set(next));

  async function send(tries = 0): Promise<void> {
    retry.dispose();
    hadEvent = false;
    const request = ++requests;
    const result = await connection.currentMv3Client.queryWithResultPromise(operation, ...callArguments);
    if (dispose.disposed || request !== requests) return;
    const isFirstResult = !hasResult;
    hasResult = true;

    const wait = RETRY_WAITS_MS[tries];
    if (result.isError()) {
      if (state.get() === 'loading') setState('failed');
      if (isFirstResult) onFirstError?.(result.value);
      if (wait) retry = disposableTimeout(wait, () => send(tries + 1));
    } else if (hadEvent && wait) send(tries + 1);
    else {
      setState('known');
      onAnswer?.(result.unwrap());
    }
  }

  dispose.track(connection.onReconnected.sub(() => send()));
  dispose.track(() => retry.dispose());
  const first = onAnswer && send();
  if (isUrgent) {
    Promise.all([first, connection.started]).then(() => {
      if (!dispose.disposed) send();
    });
  }

  return {
    dispose,
    get state() {
      return state.get();
    },
    refetch: () => {
      if (state.get() === 'failed') setState('loading');
      send();
    },
    noteEvent: () => {
      hadEvent = true;
    },
  };
}
