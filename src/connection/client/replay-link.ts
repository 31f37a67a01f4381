import { ApolloLink } from '@apollo/client/link';
import { OperationTypeNode } from 'graphql';
import { map } from 'rxjs';
import type { RecentChanges } from '#core/foundation/recent-changes.ts';

/** Added to each answer on its way to the cache. */
export interface AnswerExtensions {
  readonly makeNewerChanges?: () => void;
}

/** Gives each answer to a query the changes that the cache has to make again after writing it. */
export const createReplayLink = (cacheChanges: RecentChanges) =>
  new ApolloLink((operation, forward) => {
    if (operation.operationType !== OperationTypeNode.QUERY) return forward(operation);
    const extensions: AnswerExtensions = { makeNewerChanges: cacheChanges.expect() };
    return forward(operation).pipe(map(answer => ({ ...answer, extensions })));
  });
