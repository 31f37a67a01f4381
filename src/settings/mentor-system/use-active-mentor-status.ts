import { useLoadedService } from '#core/modules/use-service-loader.ts';
import { $MentorService } from '#engagement/mentor/service-ids.ts';

/** Returns undefined for members who aren't mentors. Must be called by an observer component. */
export function useActiveMentorStatus() {
  const status = useLoadedService($MentorService)?.mentorStatus;
  return status?.__typename === 'MentorStatusActive' ? status : undefined;
}
