/*
 * Defines the promotion service's id without loading its class, and passes on its type.
 */
import { defineServiceId } from '#core/container/service-id.ts';
import type { HappyHour, PromotionService } from './promotion-service.ts';

export type { HappyHour };
export const $PromotionService = defineServiceId<PromotionService>('$PromotionService');
