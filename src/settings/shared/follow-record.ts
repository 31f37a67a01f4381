import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { ErrorOf } from '#connection/client/call-errors.ts';
import type { QueryOperation, SubscriptionOperation } from '#connection/client/graphql-operation.ts';
import { type CurrentAnswer, keepCurrent } from '#connection/client/keep-current.ts';
import { Disposable } from '#core/foundation/disposable.ts';

type NoVariables = Record<string, never>;

interface RecordHandlers<TRecord, TEvent> {
  readonly onAnswer: (record: TRecord) => void;
  readonly onEvent: (event: TEvent) => void;
  readonly onFirstError?: (error: ErrorOf<TRecord>) => void;
  /** See `keepCurrent`. */
  readonly isUrgent?: boolean;
}

export type FollowedRecord = Omit<CurrentAnswer, 'noteEvent'>;

/** Fetches a record and keeps it up to date by events, until disposed. */
export function followRecord<TRecord, TData, TEvent, TEventData>(
  connection: AuthenticatedClientService,
  query: QueryOperation<TRecord, TData, NoVariables>,
  events: SubscriptionOperation<TEvent, TEventData, NoVariables>,
  { onEvent, ...handlers }: RecordHandlers<TRecord, TEvent>,
): FollowedRecord {
  const dispose = Disposable.fn();
  const current = dispose.track(keepCurrent(connection, query, {}, handlers));
  const next = (event: TEvent) => {
    current.noteEvent();
    onEvent(event);
  };
  dispose.track(connection.currentMv3Client.subscribeToPrimaryData(events, {}, { next }));
  return {
    dispose,
    refetch: current.refetch,
    get state() {
      return current.state;
    },
  };
}
