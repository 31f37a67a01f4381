import type { ComponentType } from 'react';
import { defineServiceId } from '#core/container/service-id.ts';
import { ViewId } from '#core/modules/view-id.ts';
import type { RouteViewState } from '#shell/views/route-view-state.ts';
import type { MentorService } from './mentor/mentor-service.ts';
import type { MurvelDisplayAnimationService } from './murvel-display/murvel-display-animation-service.ts';
import type { MurvelDisplayComponents } from './murvel-display/murvel-display-components.ts';
import type { MatchesService } from './picora/matches-service.ts';
import type { PicoraBadgeService } from './picora/picora-badge-service.ts';
import type { PicoraCommandService } from './picora/picora-command-service.ts';
import type { PicoraRoutingService } from './picora/picora-routing-service.ts';
import type { PicoraService } from './picora/picora-service.ts';
import type { PicoraSubscriptionService } from './picora/picora-subscription-service.ts';
import type { VotingLoopService } from './picora/voting-loop-service.ts';
import type { MurvelsPlusComponents } from './premium/murvels-plus-components.ts';
import type { PaymentModule } from './premium/payment-module.ts';
import type { PromotionService } from './promotion/promotion-service.ts';

export const picoraViewId = new ViewId<RouteViewState>('picora');

/** Lends the game's screens. */
export const $PicoraService = defineServiceId<PicoraService>('$PicoraService');
export const $PicoraRoutingService = defineServiceId<PicoraRoutingService>('$PicoraRoutingService');
export const $PicoraSubscriptionService = defineServiceId<PicoraSubscriptionService>('$PicoraSubscriptionService');
export const $PicoraBadgeService = defineServiceId<PicoraBadgeService>('$PicoraBadgeService');
export const $PicoraCommandService = defineServiceId<PicoraCommandService>('$PicoraCommandService');
export const $VotingLoopService = defineServiceId<VotingLoopService>('$VotingLoopService');
export const $MatchesService = defineServiceId<MatchesService>('$MatchesService');

export const $PromotionService = defineServiceId<PromotionService>('$PromotionService');

/** Opens the shop of the premium membership. */
export const $PaymentModule = defineServiceId<PaymentModule>('$PaymentModule');
/** What shows the premium membership, and leads to it. */
export const $MurvelsPlusComponents = defineServiceId<MurvelsPlusComponents>('$MurvelsPlusComponents');

export const $MentorService = defineServiceId<MentorService>('$MentorService');

/** Lends what shows how many Murvel a member has. */
export const $MurvelDisplayComponents = defineServiceId<MurvelDisplayComponents>('$MurvelDisplayComponents');
export const $MurvelDisplayAnimationService = defineServiceId<MurvelDisplayAnimationService>(
  '$MurvelDisplayAnimationService',
);

/** Knows whether the member sees advertising, and lends the places for it. */
interface Ads {
  readonly shouldShowAds: boolean;
  readonly areWebAdsVisible: boolean;
  readonly areNativeAdsVisible: boolean;
  readonly NativeAdzone: ComponentType<{ bannerId: string; adVisible: boolean }> | undefined;
  readonly Adzone: ComponentType<{ adzone: string }> | undefined;
}
export const $AdsService = defineServiceId<Ads>('$AdsService');
