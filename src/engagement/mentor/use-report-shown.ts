import { useEffect } from 'react';
import { useTrackMentorSystemInfo } from '#core/analytics/use-track-mentor-system-info.ts';

/** Reports to analytics that a part of the explanations is shown. */
export function useReportShown(part: 'Infos' | 'Tipps' | 'Rewards' | 'CollectPoints'): void {
  const track = useTrackMentorSystemInfo();
  useEffect(() => track(`${part}_Shown`), [track, part]);
}
