import { useEffect } from 'react';
import type { Event } from '#core/foundation/event-emitter.ts';

/** Reloads the list whenever the event is emitted. */
export function useRefetchAfter(list: { refetch(): void }, event: Event<[]>): void {
  useEffect(() => {
    const subscription = event.sub(() => list.refetch());
    return () => subscription.dispose();
  }, [list, event]);
}
