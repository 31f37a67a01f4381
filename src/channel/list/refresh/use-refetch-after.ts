import { useEffect } from 'react';
import type { Event } from '#core/foundation/event-emitter.ts';

/** Asks for the list anew when something has happened that changes it. */
export function useRefetchAfter(list: { refetch(): void }, event: Event<[]>): void {
  useEffect(() => {
    const subscription = event.sub(() => list.refetch());
    return () => subscription.dispose();
  }, [list, event]);
}
