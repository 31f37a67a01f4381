import { ApolloClient, type OperationVariables } from '@apollo/client';
import { ApolloLink } from '@apollo/client/link';
import { isSubscriptionOperation, Observable } from '@apollo/client/utilities';
import type { DocumentNode, OperationDefinitionNode } from 'graphql';
import { vi } from 'vitest';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { OutOfReachError } from '#connection/client/call-errors.ts';
import { createGraphQlCache } from '#connection/client/graphql-cache.ts';
import type { GraphQlOperation, OperationKind } from '#connection/client/graphql-operation.ts';
import { Mv3Client } from '#connection/client/mv3-client.ts';
import { Deferred } from '#core/foundation/deferred.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { answerByContract } from './answer-by-contract.ts';

/** The fields that a test gives for a record. The rest is filled in by the schema. */
type Some<T> = T extends readonly (infer TItem)[]
  ? readonly Some<TItem>[]
  : T extends object
    ? { readonly [TName in keyof T]?: Some<T[TName]> }
    : T;

type Answer<TPrimary, TVariables> =
  Some<TPrimary> | ((variables: TVariables) => Some<TPrimary> | Promise<Some<TPrimary>>);

type Script = (variables: never) => unknown;

/**
 * Simulates the connection to the service. Returns the answers given by the test, and for all other operations the
 * smallest valid answer.
 */
export class ScriptedConnection {
  private readonly scripts = new Map<string, Script>();
  private readonly calls = new Map<string, unknown[]>();
  private readonly listeners = new Map<string, Set<(root: object) => void>>();
  private readonly reconnected = new EventEmitter();

  /** Called by tests to simulate a logout. */
  readonly dispose = Disposable.fn();
  readonly onReconnected = this.reconnected.asEvent();
  readonly connectionState = 'Authorized';
  private readonly starting = new Deferred<void>();
  readonly started = this.starting.promise;
  readonly currentMv3Client = new Mv3Client(
    new ApolloClient({
      link: new ApolloLink(operation => this.handle(operation)),
      cache: createGraphQlCache(),
      devtools: { enabled: false },
    }),
  );
  readonly currentClient = this.currentMv3Client.client;

  /** The same object with the type that services expect. */
  readonly service = this as unknown as AuthenticatedClientService;

  /**
   * Sets the answer for all later calls of an operation. A function is called for each of them and may return a
   * promise.
   */
  answer<TPrimary, TData, TVariables extends OperationVariables>(
    operation: GraphQlOperation<OperationKind, TPrimary, TData, TVariables>,
    answer: Answer<TPrimary, TVariables>,
  ): void {
    const toAnswer = typeof answer === 'function' ? (answer as Script) : () => answer;
    this.scripts.set(nameOf(operation), async (variables: never) => rootOf(operation, await toAnswer(variables)));
  }

  /** Makes all later calls of an operation fail, as if the service couldn't be reached. */
  fail(operation: { readonly document: DocumentNode }): void {
    this.scripts.set(nameOf(operation), () => Promise.reject(new OutOfReachError('Failed to fetch')));
  }

  /** Returns the variables of all calls so far. */
  callsOf<TPrimary, TData, TVariables>(
    operation: GraphQlOperation<OperationKind, TPrimary, TData, TVariables>,
  ): readonly TVariables[] {
    return (this.calls.get(nameOf(operation)) ?? []) as TVariables[];
  }

  /** Sends an event to all subscribers. */
  async push<TPrimary, TData, TVariables>(
    operation: GraphQlOperation<'Subscription', TPrimary, TData, TVariables>,
    event: Some<TPrimary>,
  ): Promise<void> {
    for (const tell of this.listeners.get(nameOf(operation)) ?? []) tell(rootOf(operation, event));
    await settle();
  }

  /** Simulates that the first screen is visible and events can be received. */
  async start(): Promise<void> {
    this.starting.resolve();
    await settle();
  }

  /** Simulates the end of an outage. Events during the outage are lost. */
  async reconnect(): Promise<void> {
    this.reconnected.emit();
    await settle();
  }

  private handle(operation: ApolloLink.Operation): Observable<ApolloLink.Result> {
    const { operationName = '', variables, query } = operation;
    return new Observable(observer => {
      if (isSubscriptionOperation(query)) {
        const tell = (root: object) => answerByContract(operation, root).then(answer => observer.next(answer));
        const listeners = this.listeners.get(operationName) ?? new Set();
        this.listeners.set(operationName, listeners.add(tell));
        return () => listeners.delete(tell);
      }
      this.calls.set(operationName, [...(this.calls.get(operationName) ?? []), variables]);
      Promise.resolve(this.scripts.get(operationName)?.(variables as never) ?? {})
        .then(root => answerByContract(operation, root as object))
        .then(
          answer => {
            observer.next(answer);
            observer.complete();
          },
          error => observer.error(error),
        );
      return undefined;
    });
  }
}

/** Lets pending answers arrive. */
const settle = () => vi.advanceTimersByTimeAsync(0);

function nameOf({ document }: { readonly document: DocumentNode }): string {
  const isOperation = ({ kind }: { kind: string }) => kind === 'OperationDefinition';
  return (document.definitions.find(isOperation) as OperationDefinitionNode).name!.value;
}

/** Wraps the value of an operation in the complete answer, at its path. */
function rootOf({ primaryResultPath }: { primaryResultPath: readonly string[] }, answer: unknown): object {
  return primaryResultPath.reduceRight((inner, field) => ({ [field]: inner }), answer) as object;
}
