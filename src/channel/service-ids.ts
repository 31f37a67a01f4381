import { defineServiceId } from '#core/container/service-id.ts';
import { ViewId } from '#core/modules/view-id.ts';
import type { ChannelCommandsService } from './channel-commands-service.ts';
import type { ChannelComponents } from './channel-components.ts';
import type { ChannelViewState } from './channel-view-state.ts';
import type { ChannelListCommandService } from './list/channel-list-command-service.ts';
import type { ChannelListService } from './list/channel-list-service.ts';
import type { ChannelListViewState } from './list/channel-list-view-state.ts';

export const channelViewId = new ViewId<ChannelViewState>('channel');
export const channelListViewId = new ViewId<ChannelListViewState>('channelList');

export const $ChannelComponents = defineServiceId<ChannelComponents>('$ChannelComponents');
export const $ChannelCommandsService = defineServiceId<ChannelCommandsService>('$ChannelCommandsService');
export const $ChannelListService = defineServiceId<ChannelListService>('$ChannelListService');
export const $ChannelListCommandService = defineServiceId<ChannelListCommandService>('$ChannelListCommandService');

/** Holds the channel that the member is in. */
interface ActiveChannel {
  readonly activeChannel: { readonly name: string } | undefined;
}
export const $ActiveChannelService = defineServiceId<ActiveChannel>('$ActiveChannelService');
