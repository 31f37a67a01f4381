import { useEffect, useState } from 'react';
import type { QueryOperation, SubscriptionOperation } from '#connection/client/graphql-operation.ts';
import type { AnswerState } from '#connection/client/keep-current.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { useService } from '#core/container/container-context.ts';
import { useReactiveValue } from '#core/container/use-reactive-value.ts';
import { memberMemory } from '#core/storage/member-memory.ts';
import { type FollowedRecord, followRecord } from './follow-record.ts';

type NoVariables = Record<string, never>;

/** The last known records by their query, until the member logs out. */
const lastRecords = memberMemory(new Map<unknown, unknown>());

interface CurrentRecordOptions {
  /** Shows the record from the last visit until the service has answered. */
  readonly startWithLast?: boolean;
}

/** Props for `AwaitAnswer`. */
export interface AwaitedAnswer {
  readonly answer: AnswerState;
  readonly onRetry: () => void;
}

interface CurrentRecord<TRecord> extends AwaitedAnswer {
  readonly record: TRecord | undefined;
}

/**
 * Returns a record of the service. It is fetched each time the component mounts, and then kept up to date by events.
 */
export function useCurrentRecord<TRecord, TData, TEvent, TEventData>(
  query: QueryOperation<TRecord, TData, NoVariables>,
  events: SubscriptionOperation<TEvent, TEventData, NoVariables>,
  { startWithLast = false }: CurrentRecordOptions = {},
): CurrentRecord<TRecord | TEvent> {
  const connection = useService($AuthenticatedClientService);
  const [record, setRecord] = useState(() => lastRecords.get(query) as TRecord | TEvent | undefined);
  const [followed, setFollowed] = useState<FollowedRecord>();
  useEffect(() => {
    const take = (remote: TRecord | TEvent) => {
      if (startWithLast) lastRecords.set(query, remote);
      setRecord(() => remote);
    };
    const followed = followRecord(connection, query, events, { onAnswer: take, onEvent: take });
    setFollowed(followed);
    return () => followed.dispose();
  }, [connection, query, events, startWithLast]);
  const answer = useReactiveValue(() => followed?.state ?? 'loading', [followed]);
  return { record, answer: record ? 'known' : answer, onRetry: () => followed?.refetch() };
}
