import type { OperationVariables } from '@apollo/client';
import { observable } from 'mobx';
import { runNamedAction } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import type { AuthenticatedClientService } from './authenticated-client-service.ts';
import type { ErrorOf } from './call-errors.ts';
import type { QueryOperation, VariableArguments } from './graphql-operation.ts';
import type { QueryArguments } from './mv3-client.ts';

/** Just after an outage the service has much to answer. Two more tries, then the next outage is waited for. */
const RETRY_WAITS_MS = [2000, 10_000];

/** "failed" only while there is no answer at all: an older one stays known. */
export type AnswerState = 'loading' | 'failed' | 'known';

interface AnswerHandlers<TPrimary> {
  /** Asks at once, too. Without it only the cached records are kept current, for those who watch them. */
  readonly onAnswer?: (answer: TPrimary) => void;
  /** The first question wasn't answered. It is asked again all the same. */
  readonly onFirstError?: (error: ErrorOf<TPrimary>) => void;
}

export interface CurrentAnswer extends Disposable {
  /** Observable. */
  readonly state: AnswerState;
  /** To be called with every event about the same data: an answer under way may not know of it, and is asked for anew. */
  heardEvent(): void;
  askAgain(): void;
}

/**
 * Keeps an answer current that events change. Events during an outage are lost, so the service is asked again after each
 * reconnection. The last answer stays until then.
 */
export function keepCurrent<TPrimary, TData, TVariables extends OperationVariables>(
  connection: Pick<AuthenticatedClientService, 'currentMv3Client' | 'onReconnected'>,
  operation: QueryOperation<TPrimary, TData, TVariables>,
  variables: TVariables,
  { onAnswer, onFirstError }: AnswerHandlers<TPrimary> = {},
): CurrentAnswer {
  // An equal question from before the outage may still be under way.
  const callArguments = [variables, 'network-only', { queryDeduplication: false }] as unknown as VariableArguments<
    TVariables,
    QueryArguments
  >;
  const dispose = Disposable.fn();
  let retry = Disposable.empty;
  let questions = 0;
  let hasHeardEvent = false;
  const state = observable.box<AnswerState>('loading');
  const setState = (next: AnswerState) => runNamedAction('Update the state of an answer', () => state.set(next));

  async function ask(tries = 0): Promise<void> {
    retry.dispose();
    hasHeardEvent = false;
    const question = ++questions;
    const result = await connection.currentMv3Client.queryWithResultPromise(operation, ...callArguments);
    if (dispose.disposed || question !== questions) return;

    const wait = RETRY_WAITS_MS[tries];
    if (result.isError()) {
      if (state.get() === 'loading') setState('failed');
      if (question === 1) onFirstError?.(result.value);
      if (wait) retry = disposableTimeout(wait, () => ask(tries + 1));
    } else if (hasHeardEvent && wait) ask(tries + 1);
    else {
      setState('known');
      onAnswer?.(result.unwrap());
    }
  }

  dispose.track(connection.onReconnected.sub(() => ask()));
  dispose.track(() => retry.dispose());
  if (onAnswer) ask();

  return {
    dispose,
    get state() {
      return state.get();
    },
    askAgain: () => {
      if (state.get() === 'failed') setState('loading');
      ask();
    },
    heardEvent: () => {
      hasHeardEvent = true;
    },
  };
}
