import { ApolloLink } from '@apollo/client/link';
import { OperationTypeNode } from 'graphql';
import { finalize, map } from 'rxjs';

type Change = () => void;

/** Added to each answer on its way to the cache. */
export interface AnswerExtensions {
  readonly newerChanges?: readonly Change[];
}

/**
 * Remembers how events have changed the cached records while queries are running. An answer may be older than such a
 * change, so it carries the changes since its request, and the cache makes them again after writing the answer.
 */
export class RecentChanges {
  /** A list for each running query. */
  private readonly lists = new Set<Change[]>();

  readonly link = new ApolloLink((operation, forward) => {
    if (operation.operationType !== OperationTypeNode.QUERY) return forward(operation);
    const newerChanges: Change[] = [];
    this.lists.add(newerChanges);
    return forward(operation).pipe(
      map(answer => ({ ...answer, extensions: { newerChanges } satisfies AnswerExtensions })),
      finalize(() => this.lists.delete(newerChanges)),
    );
  });

  make(change: Change): void {
    change();
    for (const list of this.lists) list.push(change);
  }
}
