import { useLoadedService } from '#core/modules/use-service-loader.ts';
import { $MentorService } from '#engagement/mentor/service-ids.ts';

/** Nothing for members who aren't mentors. To be called in observers. */
export function useActiveMentorStatus() {
  const status = useLoadedService($MentorService)?.mentorStatus;
  return status?.__typename === 'MentorStatusActive' ? status : undefined;
}
