import { ApolloLink } from '@apollo/client/link';
import { OperationTypeNode } from 'graphql';
import { map, Observable, takeUntil } from 'rxjs';
import type { RecentChanges } from '#core/foundation/recent-changes.ts';
import type { CallContext } from './call-context.ts';

/** Added to each answer on its way to the cache. */
export interface AnswerExtensions {
  readonly makeNewerChanges?: () => void;
}

/**
 * Keeps late answers from making the cache older: gives each answer the changes that the cache has to make again after
 * writing it, and drops the answers to cancelled queries.
 */
export const createReplayLink = (cacheChanges: RecentChanges) =>
  new ApolloLink((operation, forward) => {
    if (operation.operationType !== OperationTypeNode.QUERY) return forward(operation);
    const extensions: AnswerExtensions = { makeNewerChanges: cacheChanges.expect() };
    const { signal }: CallContext = operation.getContext();
    const answers = forward(operation).pipe(map(answer => ({ ...answer, extensions })));
    return signal ? answers.pipe(takeUntil(abortOf(signal))) : answers;
  });

/** Much smaller than the library's `fromEvent`, which would be loaded with the first page. */
const abortOf = (signal: AbortSignal) =>
  new Observable<void>(observer => signal.addEventListener('abort', () => observer.next(), { once: true }));
