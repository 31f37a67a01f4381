import { useEffect, useState } from 'react';
import type { QueryOperation, SubscriptionOperation } from '#connection/client/graphql-operation.ts';
import { keepCurrent } from '#connection/client/keep-current.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { useService } from '#core/container/container-context.ts';
import { Disposable } from '#core/foundation/disposable.ts';

type NoVariables = Record<string, never>;

/** A record that the service tells by question and by event. Asked for anew whenever a page that shows it is opened. */
export function useCurrentRecord<TRecord, TData, TEvent, TEventData>(
  query: QueryOperation<TRecord, TData, NoVariables>,
  events: SubscriptionOperation<TEvent, TEventData, NoVariables>,
): TRecord | TEvent | undefined {
  const connection = useService($AuthenticatedClientService);
  const [record, setRecord] = useState<TRecord | TEvent>();
  useEffect(() => {
    const dispose = Disposable.fn();
    const current = dispose.track(keepCurrent(connection, query, {}, { onAnswer: answer => setRecord(answer) }));
    const next = (event: TEvent) => {
      current.heardEvent();
      setRecord(event);
    };
    dispose.track(connection.currentMv3Client.subscribeToPrimaryData(events, {}, { next }));
    return () => dispose();
  }, [connection, query, events]);
  return record;
}
