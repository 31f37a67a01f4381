/*
 * Defines the ids by which channel services and views are looked up, and groups those that
 * `registerServices` binds. The service classes are imported as types only, so loading this module
 * doesn't load them. That matters because classes such as `ActiveChannelService` import their ids
 * from here, and importing them as values in return would make a cycle at run time.
 */
import type { ReactNode } from 'react';
import { defineServiceId } from '#core/container/service-id.ts';
import { ViewId } from '#core/modules/view-id.ts';
import type { ChannelComponents } from './channel-components.ts';
import type { ChannelViewState } from './channel-view-state.ts';
import type { ChannelCommandsService } from './commands/channel-commands-service.ts';
import type { ChannelMessageFilterService } from './commands/channel-message-filter-service.ts';
import type { Commands } from './commands/commands.ts';
import type { ReconnectedService } from './commands/reconnected-service.ts';
import type { SystemEventsService } from './commands/system-events-service.ts';
import type { DashboardService } from './dashboard/dashboard-service.ts';
import type { SentLines } from './input/sent-lines.ts';
import type { TypedMessages } from './input/typed-messages.ts';
import type { JoinChannelService } from './join/join-channel-service.ts';
import type { ChannelListCommandService } from './list/channel-list-command-service.ts';
import type { ChannelListService } from './list/channel-list-service.ts';
import type { ChannelListViewState } from './list/channel-list-view-state.ts';
import type { MacroBoxService } from './macro-box/macro-box-service.ts';
import type { ChannelPresses } from './messages/channel-presses.ts';
import type { ActiveChannelService } from './session/active-channel-service.ts';
import type { ChannelEventsService } from './session/channel-events-service.ts';
import type { ChannelIntegrationService } from './session/channel-integration-service.ts';
import type { ChannelSubscriptionService } from './session/channel-subscription-service.ts';

/** Props of the component that shows a bot's messages to the member in the channel's layout. */
export interface BotHistoryProps {
  readonly botNick: string;
  readonly children?: ReactNode;
}

/**
 * `ActiveChannelService.clearActiveChannel` finds the channel view by this id and opens it with
 * `clearChannel()` applied to its state. The type argument says what that state is.
 */
export const channelViewId = new ViewId<ChannelViewState>('channel');
export const channelListViewId = new ViewId<ChannelListViewState>('channelList');

export const $ChannelComponents = defineServiceId<ChannelComponents>('$ChannelComponents');
export const $ChannelCommandsService = defineServiceId<ChannelCommandsService>('$ChannelCommandsService');
/**
 * This id and the list command id below aren't part of `channelServices`, so `registerServices`
 * doesn't bind them.
 */
export const $ChannelListService = defineServiceId<ChannelListService>('$ChannelListService');
export const $ChannelListCommandService = defineServiceId<ChannelListCommandService>('$ChannelListCommandService');

/**
 * Both the event service and the integration service take the current channel from this one
 * service, so they agree on which channel is active.
 */
export const $ActiveChannelService = defineServiceId<ActiveChannelService>('$ActiveChannelService');
/** Every join of a channel must go through this service. */
export const $JoinChannelService = defineServiceId<JoinChannelService>('$JoinChannelService');
/** Provides the tips for members who aren't in a channel. */
export const $DashboardService = defineServiceId<DashboardService>('$DashboardService');
export const $MacroBoxService = defineServiceId<MacroBoxService>('$MacroBoxService');

/**
 * Source of the events that `ChannelEventsService` subscribes to in its constructor.
 */
export const $ChannelSubscriptionService = defineServiceId<ChannelSubscriptionService>('$ChannelSubscriptionService');
export const $ChannelEventsService = defineServiceId<ChannelEventsService>('$ChannelEventsService');
export const $ChannelIntegrationService = defineServiceId<ChannelIntegrationService>('$ChannelIntegrationService');
/**
 * `ActiveChannelService` asks this service about each complete message. It turns the filters off
 * when the channel is cleared or a join is confirmed, unless the member returns after a lost
 * connection.
 */
export const $ChannelMessageFilterService =
  defineServiceId<ChannelMessageFilterService>('$ChannelMessageFilterService');
export const $Commands = defineServiceId<Commands>('$Commands');
export const $ChannelPresses = defineServiceId<ChannelPresses>('$ChannelPresses');
export const $ReconnectedService = defineServiceId<ReconnectedService>('$ReconnectedService');
/**
 * Hears each complete message before the filter is asked, so it also learns of messages that
 * aren't shown.
 */
export const $SentLines = defineServiceId<SentLines>('$SentLines');
export const $TypedMessages = defineServiceId<TypedMessages>('$TypedMessages');
export const $SystemEventsService = defineServiceId<SystemEventsService>('$SystemEventsService');

/**
 * Each key equals the name of its id, and `registerServices` uses the same keys. A new entry here
 * needs a binding there, and the other way round.
 */
export const channelServices = {
  $ActiveChannelService,
  $ChannelCommandsService,
  $ChannelComponents,
  $ChannelEventsService,
  $ChannelMessageFilterService,
  $ChannelIntegrationService,
  $ChannelPresses,
  $ChannelSubscriptionService,
  $Commands,
  $DashboardService,
  $JoinChannelService,
  $MacroBoxService,
  $ReconnectedService,
  $SentLines,
  $SystemEventsService,
  $TypedMessages,
};
