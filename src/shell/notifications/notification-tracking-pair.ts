type TrackingPair = readonly [area: string, event: string];

/** What analytics calls a notification: the service writes it into the key. Others aren't counted. */
export function notificationTrackingPair(key: string): TrackingPair | undefined {
  if (key === 'engagementsystem') return ['EngagementSystem', 'TaskCompleted'];
  const [area, event] = key.split(':');
  return area !== undefined && event !== undefined ? [area, event] : undefined;
}
