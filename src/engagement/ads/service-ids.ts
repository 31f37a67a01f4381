import { defineServiceId } from '#core/container/service-id.ts';
import type { AdsService } from './ads-service.ts';
import type { InternalAdsService } from './internal/internal-ads-service.ts';

export const $AdsService = defineServiceId<AdsService>('$AdsService');
/** Controls the ad kit. Its module is loaded only for members who see ads. */
export const $InternalAdsService = defineServiceId<InternalAdsService>('$InternalAdsService');
