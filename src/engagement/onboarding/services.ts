/*
 * Binds the onboarding service to the logged-in scope.
 */
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { OnboardingService } from './onboarding-service.ts';
import { $OnboardingService } from './service-ids.ts';

export function registerServices({ loggedInScope }: Mv3Container): void {
  // Autostart matters because the constructor itself starts showing the pages.
  loggedInScope.bind($OnboardingService).toSingletonAutostart(OnboardingService);
}
