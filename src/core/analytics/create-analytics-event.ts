import { trackAnalytics } from './track-analytics.ts';

interface AnalyticsTracker {
  track(label?: string | object, value?: number, name?: string, callback?: () => void): void;
}

/** Returns a tracker for one kind of event. Reports contain its category and the label of each event. */
export function createAnalyticsEvent(category: string, action: string): AnalyticsTracker {
  return {
    track: (label, value, name, callback) =>
      trackAnalytics('event', action, {
        name,
        event_category: category,
        event_label: label,
        event_callback: callback,
        value,
      }),
  };
}
