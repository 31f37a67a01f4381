import { useCallback, useLayoutEffect, useState } from 'react';
import { useReactiveValue } from '#core/container/use-reactive-value.ts';
import { RecordChanges } from './record-changes.ts';

type SendChange<T> = (change: Partial<T>, request: () => PromiseLike<boolean>) => Promise<boolean>;

/** Returns the record from the service with the component's pending changes, and a function that sends a change. */
export function useOpenChanges<T extends object>(remote: T | undefined): [shown: T | undefined, send: SendChange<T>] {
  const [changes] = useState(() => new RecordChanges<T>());
  useLayoutEffect(() => {
    if (remote) changes.receive(remote);
  }, [changes, remote]);
  const shown = useReactiveValue(() => changes.shown, [changes]);
  const send = useCallback<SendChange<T>>((change, request) => changes.send(change, request), [changes]);
  return [shown, send];
}
