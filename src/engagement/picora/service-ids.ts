/*
 * Defines the ids under which the game's services are bound and injected, and the id of its view.
 * The service classes are imported as types only, so using an id doesn't load the implementation,
 * and services can refer to one another without import cycles at run time.
 */
import { defineServiceId } from '#core/container/service-id.ts';
import { ViewId } from '#core/modules/view-id.ts';
import type { RouteViewState } from '#shell/views/route-view-state.ts';
import type { MatchConversationsService } from './match-conversations-service.ts';
import type { MatchesService, PicoraMatch } from './matches-service.ts';
import type { PicoraBadgeService } from './picora-badge-service.ts';
import type { PicoraCommandService } from './picora-command-service.ts';
import type { PicoraRoutingService } from './picora-routing-service.ts';
import type { PicoraService } from './picora-service.ts';
import type { PicoraSubscriptionService } from './picora-subscription-service.ts';
import type { VotingLoopService } from './voting-loop-service.ts';

/**
 * Lets other modules take the type from here together with the ids.
 */
export type { PicoraMatch };
/**
 * The command, the navigation entry, the router and the close action share this one object, so
 * they address the same view.
 */
export const picoraViewId = new ViewId<RouteViewState>('picora');

/** Provides the game's screens. */
export const $PicoraService = defineServiceId<PicoraService>('$PicoraService');
export const $PicoraRoutingService = defineServiceId<PicoraRoutingService>('$PicoraRoutingService');
/**
 * Injecting this id gives access to the shared event subscription.
 */
export const $PicoraSubscriptionService = defineServiceId<PicoraSubscriptionService>('$PicoraSubscriptionService');
export const $PicoraBadgeService = defineServiceId<PicoraBadgeService>('$PicoraBadgeService');
export const $PicoraCommandService = defineServiceId<PicoraCommandService>('$PicoraCommandService');
export const $VotingLoopService = defineServiceId<VotingLoopService>('$VotingLoopService');
export const $MatchesService = defineServiceId<MatchesService>('$MatchesService');
/**
 * The messenger's `$Introduction` is also bound to the service behind this id.
 */
export const $MatchConversationsService = defineServiceId<MatchConversationsService>('$MatchConversationsService');

/** The services that the game's module provides. */
export const picoraServices = {
  $MatchConversationsService,
  $MatchesService,
  $PicoraBadgeService,
  $PicoraCommandService,
  $PicoraRoutingService,
  $PicoraService,
  $PicoraSubscriptionService,
  $VotingLoopService,
};
