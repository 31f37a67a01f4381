/*
 * Binds the channel's service ids to their classes in the container's logged-in scope. Ids and
 * bindings meet by key, so `channelServices` and the object passed along with it have to use the
 * same names. The classes are imported as values here, which `service-ids.ts` avoids because the
 * classes themselves depend on it.
 */
import { bindServiceIds } from '#core/container/binding-scope.ts';
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { ChannelComponents } from './channel-components.ts';
import { ChannelCommandsService } from './commands/channel-commands-service.ts';
import { ChannelMessageFilterService } from './commands/channel-message-filter-service.ts';
import { Commands } from './commands/commands.ts';
import { ReconnectedService } from './commands/reconnected-service.ts';
import { SystemEventsService } from './commands/system-events-service.ts';
import { DashboardService } from './dashboard/dashboard-service.ts';
import { SentLines } from './input/sent-lines.ts';
import { TypedMessages } from './input/typed-messages.ts';
import { JoinChannelService } from './join/join-channel-service.ts';
import { MacroBoxService } from './macro-box/macro-box-service.ts';
import { ChannelPresses } from './messages/channel-presses.ts';
import { channelServices } from './service-ids.ts';
import { ActiveChannelService } from './session/active-channel-service.ts';
import { ChannelEventsService } from './session/channel-events-service.ts';
import { ChannelIntegrationService } from './session/channel-integration-service.ts';
import { ChannelSubscriptionService } from './session/channel-subscription-service.ts';

export function registerServices({ loggedInScope }: Mv3Container): void {
  // `ChannelEventsService` and `ChannelIntegrationService` do their work from the constructor and
  // have no public method to call but `dispose`. Without autostart they would stay idle until
  // something asked for them. Services bound with plain `toSingleton` can wait for their first
  // use. For `SentLines` that comes with the creation of `ActiveChannelService`, which injects it.
  bindServiceIds(channelServices, {
    $ActiveChannelService: loggedInScope.toSingletonAutostart(ActiveChannelService),
    $ChannelCommandsService: loggedInScope.toSingletonAutostart(ChannelCommandsService),
    $ChannelComponents: loggedInScope.toSingletonAutostart(ChannelComponents),
    $ChannelEventsService: loggedInScope.toSingletonAutostart(ChannelEventsService),
    $ChannelMessageFilterService: loggedInScope.toSingletonAutostart(ChannelMessageFilterService),
    $ChannelIntegrationService: loggedInScope.toSingletonAutostart(ChannelIntegrationService),
    $ChannelPresses: loggedInScope.toSingleton(ChannelPresses),
    $ChannelSubscriptionService: loggedInScope.toSingletonAutostart(ChannelSubscriptionService),
    $Commands: loggedInScope.toSingletonAutostart(Commands),
    $DashboardService: loggedInScope.toSingleton(DashboardService),
    $JoinChannelService: loggedInScope.toSingletonAutostart(JoinChannelService),
    $MacroBoxService: loggedInScope.toSingleton(MacroBoxService),
    $ReconnectedService: loggedInScope.toSingletonAutostart(ReconnectedService),
    $SentLines: loggedInScope.toSingleton(SentLines),
    $SystemEventsService: loggedInScope.toSingletonAutostart(SystemEventsService),
    $TypedMessages: loggedInScope.toSingleton(TypedMessages),
  });
}
