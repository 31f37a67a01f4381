/*
 * Loads the navigation service when a profile is to be opened, then shows the profile as the
 * answer to the original press.
 */
import { useCallback } from 'react';
import { currentPress } from '#core/environment/press.ts';
import { useServiceLoader } from '#core/modules/use-service-loader.ts';
import type { ProfileOwner } from '../profile-navigation-service.ts';
import { $ProfileNavigationService } from '../service-ids.ts';

/** Returns a function that opens a member's profile in answer to a press. */
export function useOpenProfile(): (owner: ProfileOwner) => void {
  const loadNavigation = useServiceLoader($ProfileNavigationService);
  return useCallback(
    owner => {
      // Has to be read before the loading starts. In the callback of the promise, the press that
      // led here would no longer be the current one.
      const press = currentPress();
      loadNavigation().then(navigation => press.answer(() => navigation.showProfileForUser(owner)));
    },
    [loadNavigation],
  );
}
