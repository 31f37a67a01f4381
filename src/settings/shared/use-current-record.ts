import { useEffect, useState } from 'react';
import type { QueryOperation, SubscriptionOperation } from '#connection/client/graphql-operation.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { useService } from '#core/container/container-context.ts';
import { memberMemory } from '#core/storage/member-memory.ts';
import { followRecord } from './follow-record.ts';

type NoVariables = Record<string, never>;

/** By the question that they answer. */
const lastRecords = memberMemory(new Map<unknown, unknown>());

interface CurrentRecordOptions {
  /** Shows what was told before until the service has answered. */
  readonly startWithLast?: boolean;
}

/** What the service has told last. It is asked for anew whenever a page that shows it is opened. */
export function useCurrentRecord<TRecord, TData, TEvent, TEventData>(
  query: QueryOperation<TRecord, TData, NoVariables>,
  events: SubscriptionOperation<TEvent, TEventData, NoVariables>,
  { startWithLast = false }: CurrentRecordOptions = {},
): TRecord | TEvent | undefined {
  const connection = useService($AuthenticatedClientService);
  const [record, setRecord] = useState(() => lastRecords.get(query) as TRecord | TEvent | undefined);
  useEffect(() => {
    const take = (told: TRecord | TEvent) => {
      if (startWithLast) lastRecords.set(query, told);
      setRecord(() => told);
    };
    const { dispose } = followRecord(connection, query, events, { onAnswer: take, onEvent: take });
    return () => dispose();
  }, [connection, query, events, startWithLast]);
  return record;
}
