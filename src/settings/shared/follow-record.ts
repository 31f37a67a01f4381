/*
 * Combines a query and a subscription for the same record into one disposable object. The query's
 * answers go to `onAnswer` through `keepCurrent`, and events go to `onEvent` inside
 * `current.change`, so both pass through the same tracker.
 */
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { QueryOperation, SubscriptionOperation } from '#connection/client/graphql-operation.ts';
import { type CurrentAnswer, type FollowOptions, keepCurrent } from '#connection/client/keep-current.ts';
import { Disposable } from '#core/foundation/disposable.ts';

type NoVariables = Record<string, never>;

interface RecordHandlers<TRecord, TEvent> extends FollowOptions<TRecord> {
  readonly onAnswer: (record: TRecord) => void;
  readonly onEvent: (event: TEvent) => void;
}

export type FollowedRecord = Pick<CurrentAnswer, 'state' | 'refetch' | 'dispose'>;

/** Fetches a record and keeps it up to date by events, until disposed. */
export function followRecord<TRecord, TData, TEvent, TEventData>(
  connection: AuthenticatedClientService,
  query: QueryOperation<TRecord, TData, NoVariables>,
  events: SubscriptionOperation<TEvent, TEventData, NoVariables>,
  { onEvent, ...handlers }: RecordHandlers<TRecord, TEvent>,
): FollowedRecord {
  // Both the query and the subscription are tracked here, so one `dispose` call ends the two
  // together.
  const dispose = Disposable.fn();
  const current = dispose.track(keepCurrent(connection, query, {}, handlers));
  const next = (event: TEvent) => current.change(() => onEvent(event));
  dispose.track(connection.currentMv3Client.subscribeToPrimaryData(events, {}, { next }));
  return {
    dispose,
    refetch: current.refetch,
    // A getter, because a copied value would stay at the state from the time of the call.
    get state() {
      return current.state;
    },
  };
}
