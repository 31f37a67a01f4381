import { useCallback, useEffect } from 'react';
import { useLogEvent } from '#core/analytics/use-log-event.ts';

/** Returns a function that reports how members use the explanations of the mentor system. */
function useTrackMentorSystemInfo(): (label: string) => void {
  const logEvent = useLogEvent();
  return useCallback(label => logEvent('Mentorsystem_Info', label), [logEvent]);
}

/** Reports to analytics that a part of the explanations is shown. */
export function useReportShown(part: 'Infos' | 'Tipps' | 'Rewards' | 'CollectPoints'): void {
  const track = useTrackMentorSystemInfo();
  useEffect(() => track(`${part}_Shown`), [track, part]);
}
