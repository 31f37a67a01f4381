import type { OperationVariables } from '@apollo/client';
import { observable } from 'mobx';
import { runNamedAction } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { RecentChanges } from '#core/foundation/recent-changes.ts';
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
/** The same for urgent queries. The last delay is used until there is an answer. */
const URGENT_RETRY_WAITS_MS = [2000, 4000, 8000, 16_000, 30_000];

/** "failed" is only used if there is no answer at all. An older answer stays "known". */
export type AnswerState = 'loading' | 'failed' | 'known';

export interface FollowOptions<TPrimary> {
  /**
   * When the query is sent for the first time. By default, this is as soon as the first screen is visible and the client
   * can receive events, so that no event is lost between the answer and the subscription.
   *
   * - "urgent": at once, because the client can't start without the answer, and again when events can be received
   * - "withoutEvents": at once, for data that no event changes
   * - "never": it is only repeated after outages, because the answer is known already, or another query asks for it
   */
  readonly firstQuery?: 'urgent' | 'withoutEvents' | 'never';
  /** Called if the first result is an error. The query is repeated nevertheless. */
  readonly onFirstError?: (error: ErrorOf<TPrimary>) => void;
}

interface Options<TPrimary> extends FollowOptions<TPrimary> {
  readonly onAnswer?: (answer: TPrimary) => void;
}

export interface CurrentAnswer extends Disposable {
  /** Observable. */
  readonly state: AnswerState;
  /**
   * Makes a change because of an event. If a query is running, the change is made again on its answer, so it must have
   * the same result when it is made twice. Sounds and further events belong outside of it.
   */
  change(change: () => void): void;
  /**
   * Sends a running query again. Must be called if the answer to a mutation contains the same data, because nobody knows
   * which of both answers is newer.
   */
  restart(): void;
  /** Asks again. Resolves when there is an answer or an error. */
  refetch(): Promise<void>;
}

/**
 * Keeps the answer to a query up to date if its data changes through events. Events are lost during an outage, so the
 * query is repeated after each reconnection. The last answer is kept until then.
 */
export function keepCurrent<TPrimary, TData, TVariables extends OperationVariables>(
  connection: AuthenticatedClientService,
  operation: QueryOperation<TPrimary, TData, TVariables>,
  variables: TVariables,
  { onAnswer, onFirstError, firstQuery }: Options<TPrimary> = {},
): CurrentAnswer {
  const dispose = Disposable.fn();
  const changes = new RecentChanges();
  const state = observable.box<AnswerState>('loading');
  const setState = (next: AnswerState) => runNamedAction('Update the state of an answer', () => state.set(next));
  const isUrgent = firstQuery === 'urgent';
  const waitsForStart = !isUrgent && firstQuery !== 'withoutEvents';
  let running: AbortController | undefined;
  let retry = Disposable.empty;
  let latest: Promise<void> | undefined;
  let hasResult = false;

  /** Replaces a running query, because its answer may be too old. Resolves when there is a result. */
  function send(tries = 0): Promise<void> {
    stop();
    latest = ask(tries);
    return latest;
  }

  async function ask(tries: number): Promise<void> {
    if (dispose.disposed) return;
    const request = new AbortController();
    running = request;
    const makeNewerChanges = changes.expect();
    const context = { signal: request.signal, waitsForStart, queryDeduplication: false };
    const callArguments = [variables, 'network-only', context] as unknown as VariableArguments<
      TVariables,
      QueryArguments
    >;
    const result = await connection.currentMv3Client.queryWithResultPromise(operation, ...callArguments);
    // A replaced query has no result of its own, so this waits for that of the newer one.
    if (request.signal.aborted) return dispose.disposed ? undefined : latest;
    running = undefined;
    const isFirstResult = !hasResult;
    hasResult = true;

    if (result.isError()) {
      if (state.get() === 'loading') setState('failed');
      if (isFirstResult) onFirstError?.(result.value);
      const wait = isUrgent && state.get() === 'failed' ? urgentWait(tries) : RETRY_WAITS_MS[tries];
      if (wait) retry = disposableTimeout(wait, () => send(tries + 1));
      return;
    }
    runNamedAction('Take an answer', () => {
      state.set('known');
      onAnswer?.(result.unwrap());
      makeNewerChanges();
    });
  }

  function stop(): void {
    retry.dispose();
    running?.abort();
  }

  dispose.track(connection.onReconnected.sub(() => send()));
  dispose.track(stop);
  const first = firstQuery === 'never' ? undefined : send();
  if (isUrgent) Promise.all([first, connection.started]).then(() => send());

  return {
    dispose,
    get state() {
      return state.get();
    },
    change: change => {
      changes.note(change);
      runNamedAction('Change an answer because of an event', change);
    },
    restart: () => {
      if (running) send();
    },
    refetch: () => {
      if (state.get() === 'failed') setState('loading');
      return send();
    },
  };
}

const urgentWait = (tries: number) => URGENT_RETRY_WAITS_MS[tries] ?? URGENT_RETRY_WAITS_MS.at(-1);
