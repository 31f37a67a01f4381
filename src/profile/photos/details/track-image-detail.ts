import { useLogEvent } from '#core/analytics/use-log-event.ts';

export const imageDetailCategory = 'Profile_Imagedetail';

/** Returns a function that reports what members do with a photo. */
export function useTrackImageDetail(): (action: string) => void {
  const logEvent = useLogEvent();
  return action => logEvent(imageDetailCategory, action);
}
