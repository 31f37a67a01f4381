/*
 * Registers the onboarding service for loading at login. The feature flag module is a dependency
 * because the service waits for the flags.
 */
import { ModuleDefinition } from '#core/modules/module-definition.ts';
import { featureFlagModule } from '#shell/feature-flags/module.tsx';
import { $OnboardingService } from './service-ids.ts';

export const onboardingModule = new ModuleDefinition({
  name: 'Onboarding module',
  loadEvent: 'onLogin',
  dependencies: [featureFlagModule],
  providedServices: { $OnboardingService },
  load: { from: () => import('./services.ts') },
});
