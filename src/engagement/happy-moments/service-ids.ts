/*
 * Defines the container id of the happy moment service, importing the class only as a type.
 */
import { defineServiceId } from '#core/container/service-id.ts';
import type { HappyMomentService } from './happy-moment-service.ts';

export const $HappyMomentService = defineServiceId<HappyMomentService>('$HappyMomentService');
