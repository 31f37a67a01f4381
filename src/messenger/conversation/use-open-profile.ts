import { useCallback } from 'react';
import type { ServiceOf } from '#core/container/service-id.ts';
import { usePressWithService } from '#core/modules/use-service-loader.ts';
import { $ProfileNavigationService } from '#profile/service-ids.ts';

type ShowProfile = ServiceOf<typeof $ProfileNavigationService>['showProfileForUser'];

/** Gives a function that shows the profile of whoever the member writes with, or hears of there. */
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
