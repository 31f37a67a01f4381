type TrackingPair = readonly [area: string, event: string];

/**
 * Returns the analytics event of a notification, which the service writes into its key. Undefined for keys without one.
 */
export function notificationTrackingPair(key: string): TrackingPair | undefined {
  if (key === 'engagementsystem') return ['EngagementSystem', 'TaskCompleted'];
  const [area, event] = key.split(':');
  return area !== undefined && event !== undefined ? [area, event] : undefined;
}
