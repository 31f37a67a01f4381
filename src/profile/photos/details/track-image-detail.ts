import { useLogEvent } from '#core/analytics/use-log-event.ts';

export const imageDetailCategory = 'Profile_Imagedetail';

/** Tells what members do with a photo that they look at. */
export function useTrackImageDetail(): (action: string) => void {
  const logEvent = useLogEvent();
  return action => logEvent(imageDetailCategory, action);
}
