/*
 * Gives components a function that logs an item under the analytics category ProfileQuickwhois.
 */
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';

export function useQuickWhoisTracking(): (item: string) => void {
  const logEvent = useLogEvent();
  return item => logEvent(AnalyticsCategory.ProfileQuickwhois, item);
}
