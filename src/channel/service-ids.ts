import type { ReactNode } from 'react';
import { defineServiceId } from '#core/container/service-id.ts';
import { ViewId } from '#core/modules/view-id.ts';
import type { ChannelCommandsService } from './channel-commands-service.ts';
import type { ChannelComponents } from './channel-components.ts';
import type { ChannelViewState } from './channel-view-state.ts';
import type { JoinChannelService } from './join/join-channel-service.ts';
import type { ChannelListCommandService } from './list/channel-list-command-service.ts';
import type { ChannelListService } from './list/channel-list-service.ts';
import type { ChannelListViewState } from './list/channel-list-view-state.ts';
import type { MacroBoxService } from './macro-box/macro-box-service.ts';
import type { ActiveChannelService } from './session/active-channel-service.ts';

/** What a bot has said to the member, in the look of a channel. */
export interface BotHistoryProps {
  readonly botNick: string;
  readonly children?: ReactNode;
}

export const channelViewId = new ViewId<ChannelViewState>('channel');
export const channelListViewId = new ViewId<ChannelListViewState>('channelList');

export const $ChannelComponents = defineServiceId<ChannelComponents>('$ChannelComponents');
export const $ChannelCommandsService = defineServiceId<ChannelCommandsService>('$ChannelCommandsService');
export const $ChannelListService = defineServiceId<ChannelListService>('$ChannelListService');
export const $ChannelListCommandService = defineServiceId<ChannelListCommandService>('$ChannelListCommandService');

export const $ActiveChannelService = defineServiceId<ActiveChannelService>('$ActiveChannelService');
/** The one way into a channel. */
export const $JoinChannelService = defineServiceId<JoinChannelService>('$JoinChannelService');
export const $MacroBoxService = defineServiceId<MacroBoxService>('$MacroBoxService');
