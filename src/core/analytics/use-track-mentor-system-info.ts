import { useCallback } from 'react';
import { useLogEvent } from './use-log-event.ts';

/** Returns a function that reports how members use the explanations of the mentor system. */
export function useTrackMentorSystemInfo(): (label: string) => void {
  const logEvent = useLogEvent();
  return useCallback(label => logEvent('Mentorsystem_Info', label), [logEvent]);
}
