/*
 * Defines the container id of the onboarding service.
 */
import { defineServiceId } from '#core/container/service-id.ts';
import type { OnboardingService } from './onboarding-service.ts';

export const $OnboardingService = defineServiceId<OnboardingService>('$OnboardingService');
