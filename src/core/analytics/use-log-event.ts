import { useCallback } from 'react';
import { useService } from '../container/container-context.ts';
import { $FirebaseAnalyticsService } from '../service-ids.ts';

/** Returns a function that reports an event with its category. */
export function useLogEvent(): (category: string, action: string) => void {
  const analytics = useService($FirebaseAnalyticsService);
  return useCallback((category, action) => analytics.logEvent(category, action), [analytics]);
}
