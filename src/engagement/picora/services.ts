/*
 * Binds the game's service ids to their classes as singletons of the logged-in scope. Sharing
 * instances matters here: the view and the voting service must use the same routing service, or
 * the opening event would not reach its listener.
 */
import { bindServiceIds } from '#core/container/binding-scope.ts';
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { $Introduction } from '#messenger/service-ids.ts';
import { MatchConversationsService } from './match-conversations-service.ts';
import { MatchesService } from './matches-service.ts';
import { PicoraBadgeService } from './picora-badge-service.ts';
import { PicoraCommandService } from './picora-command-service.ts';
import { PicoraRoutingService } from './picora-routing-service.ts';
import { PicoraService } from './picora-service.ts';
import { PicoraSubscriptionService } from './picora-subscription-service.ts';
import { $MatchConversationsService, picoraServices } from './service-ids.ts';
import { VotingLoopService } from './voting-loop-service.ts';

export function registerServices({ loggedInScope }: Mv3Container): void {
  // The keys correspond to those of `picoraServices`, so a new service needs an entry in both
  // places. The command service does its work in its constructor, which is why it uses autostart
  // and doesn't wait to be injected.
  bindServiceIds(picoraServices, {
    $VotingLoopService: loggedInScope.toSingleton(VotingLoopService),
    $PicoraService: loggedInScope.toSingleton(PicoraService),
    $PicoraRoutingService: loggedInScope.toSingleton(PicoraRoutingService),
    $MatchesService: loggedInScope.toSingleton(MatchesService),
    $MatchConversationsService: loggedInScope.toSingletonAutostart(MatchConversationsService),
    $PicoraSubscriptionService: loggedInScope.toSingleton(PicoraSubscriptionService),
    $PicoraBadgeService: loggedInScope.toSingleton(PicoraBadgeService),
    $PicoraCommandService: loggedInScope.toSingletonAutostart(PicoraCommandService),
  });
  // Resolves to the existing conversations singleton, so both ids lead to the same instance.
  loggedInScope
    .bind($Introduction)
    .toDynamicSingleton({ conversations: $MatchConversationsService }, ({ conversations }) => conversations);
}
