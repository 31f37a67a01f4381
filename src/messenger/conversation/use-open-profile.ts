import { useCallback } from 'react';
import type { ServiceOf } from '#core/container/service-id.ts';
import { usePressWithService } from '#core/modules/use-service-loader.ts';
import { $ProfileNavigationService } from '#profile/service-ids.ts';

type ShowProfile = ServiceOf<typeof $ProfileNavigationService>['showProfileForUser'];

/** Returns a function that opens the profile of the partner or of another member mentioned in the conversation. */
export function useOpenProfile(): ShowProfile {
  const withProfiles = usePressWithService($ProfileNavigationService);
  return useCallback(
    (user, options) =>
      withProfiles(profiles =>
        profiles.showProfileForUser(user, { openedFromTrackingLabel: 'Conversation', ...options }),
      ),
    [withProfiles],
  );
}
