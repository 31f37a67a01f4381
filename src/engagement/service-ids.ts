/*
 * Collects the service ids, shared types and component props of the engagement features in one
 * place for the rest of the app. The services are imported as types only, so an import from here
 * loads none of their code; just the helpers that define the ids and the view id run. Each id
 * carries the type of its service, which is how a consumer gets a typed instance.
 */
import { defineServiceId } from '#core/container/service-id.ts';
import { ViewId } from '#core/modules/view-id.ts';
import type { RouteViewState } from '#shell/views/route-view-state.ts';
import type { AdsService } from './ads/ads-service.ts';
import type { InternalAdsService } from './ads/internal/internal-ads-service.ts';
import type { HappyMomentService } from './happy-moments/happy-moment-service.ts';
import type { MentorService, MentorStatus } from './mentor/mentor-service.ts';
import type { MurvelDisplayAnimationService } from './murvel-display/murvel-display-animation-service.ts';
import type { MurvelDisplayComponents } from './murvel-display/murvel-display-components.ts';
import type { OnboardingService } from './onboarding/onboarding-service.ts';
import type { MatchesService, PicoraMatch } from './picora/matches-service.ts';
import type { PicoraBadgeService } from './picora/picora-badge-service.ts';
import type { PicoraCommandService } from './picora/picora-command-service.ts';
import type { PicoraRoutingService } from './picora/picora-routing-service.ts';
import type { PicoraService } from './picora/picora-service.ts';
import type { PicoraSubscriptionService } from './picora/picora-subscription-service.ts';
import type { VotingLoopService } from './picora/voting-loop-service.ts';
import type { MurvelsPlusComponents } from './premium/murvels-plus-components.ts';
import type { PaymentModule } from './premium/payment-module.ts';
import type { PaymentSubscriptionHandler } from './premium/payment-subscription-handler.ts';
import type { HappyHour, PromotionService } from './promotion/promotion-service.ts';

/** The status of somebody who looks after newcomers. */
export type ActiveMentorStatus = Extract<MentorStatus, { __typename: 'MentorStatusActive' }>;

/**
 * Holds the active status only, so whoever renders the bar has to narrow a `MentorStatus` first.
 * The three callbacks are required, one for each part that can be pressed.
 */
export interface MentorStatusBarProps {
  readonly activeStatus: ActiveMentorStatus;
  readonly onPressMentorStatus: () => void;
  readonly onPressNextReward: () => void;
  readonly onPressProgressBar: () => void;
}

/**
 * Takes no status, unlike the props above, only whether the conversation is still empty.
 */
export interface ConversationMentorStatusBarProps {
  readonly hasNoMessagesInConversation: boolean;
  /**
   * May be left out, so the component has to cope without it.
   */
  readonly onPress?: () => void;
}

export interface MentorScreenProps {
  /** Counts from 0; otherwise the first one is open. */
  readonly initialTab?: number;
}

/**
 * The props ask for an id and a format, but not for the number itself.
 */
export interface MurvelDisplayProps {
  readonly id: string;
  readonly numberFormat: 'none' | 'full';
}

/**
 * Passed on as types, so that consumers need not import from within the features.
 */
export type { HappyHour, MentorStatus, PicoraMatch };
/**
 * One shared object for the game's view, whose state has the type `RouteViewState`.
 */
export const picoraViewId = new ViewId<RouteViewState>('picora');

/** Lends the game's screens. */
export const $PicoraService = defineServiceId<PicoraService>('$PicoraService');
/**
 * This id and the following ones of the game are listed again in `picoraServices`. A new one has
 * to be added there as well if the module is to provide it.
 */
export const $PicoraRoutingService = defineServiceId<PicoraRoutingService>('$PicoraRoutingService');
export const $PicoraSubscriptionService = defineServiceId<PicoraSubscriptionService>('$PicoraSubscriptionService');
export const $PicoraBadgeService = defineServiceId<PicoraBadgeService>('$PicoraBadgeService');
export const $PicoraCommandService = defineServiceId<PicoraCommandService>('$PicoraCommandService');
export const $VotingLoopService = defineServiceId<VotingLoopService>('$VotingLoopService');
export const $MatchesService = defineServiceId<MatchesService>('$MatchesService');

/** What the game's module provides. */
export const picoraServices = {
  $MatchesService,
  $PicoraBadgeService,
  $PicoraCommandService,
  $PicoraRoutingService,
  $PicoraService,
  $PicoraSubscriptionService,
  $VotingLoopService,
};

/**
 * Its `activeHappyHour` is undefined while none is running, so consumers have to handle both
 * cases.
 */
export const $PromotionService = defineServiceId<PromotionService>('$PromotionService');

/** Opens the shop of the premium membership. */
export const $PaymentModule = defineServiceId<PaymentModule>('$PaymentModule');
/** What shows the premium membership, and leads to it. */
export const $MurvelsPlusComponents = defineServiceId<MurvelsPlusComponents>('$MurvelsPlusComponents');

/**
 * A registered handler hears one result and is then forgotten. Registering another for the same
 * product before that replaces it.
 */
export const $PaymentSubscriptionHandler = defineServiceId<PaymentSubscriptionHandler>('$PaymentSubscriptionHandler');
export const $OnboardingService = defineServiceId<OnboardingService>('$OnboardingService');
export const $HappyMomentService = defineServiceId<HappyMomentService>('$HappyMomentService');

/**
 * The mentor types above come from the same file as this service.
 */
export const $MentorService = defineServiceId<MentorService>('$MentorService');

/** Lends what shows how many Murvel a member has. */
export const $MurvelDisplayComponents = defineServiceId<MurvelDisplayComponents>('$MurvelDisplayComponents');
/**
 * Separate from the components above, so that an animation can be requested without them.
 */
export const $MurvelDisplayAnimationService = defineServiceId<MurvelDisplayAnimationService>(
  '$MurvelDisplayAnimationService',
);

/**
 * For features outside the ads, which have an id of their own below.
 */
export const $AdsService = defineServiceId<AdsService>('$AdsService');
/** For the ads themselves. */
export const $InternalAdsService = defineServiceId<InternalAdsService>('$InternalAdsService');
