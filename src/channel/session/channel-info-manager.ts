import { action, observableRef } from 'mobx';
import type { ActiveChannelFragment } from '#connection/operations/fragments/channels.generated.ts';
import type { ChannelModel } from './channel-model.ts';

type ChannelCallback = (channel: ChannelModel) => void;

/** How many events are kept for a channel that the member may still enter. */
const MOST_IN_WAITING = 1000;

/** Holds the active channel, and what happens in others in case one of them becomes active. */
export class ChannelInfoManager {
  @observableRef accessor activeChannel: ChannelModel | undefined;
  /** By channel id. News of a channel may come before the answer that opens it. */
  private readonly eventsInWaiting = new Map<string, ChannelCallback[]>();

  constructor(private readonly createChannel: (id: string) => ChannelModel) {}

  handle(channelId: string, callback: ChannelCallback): void {
    if (this.activeChannel?.id === channelId) callback(this.activeChannel);
    else {
      const waiting = this.eventsInWaiting.get(channelId) ?? [];
      this.eventsInWaiting.set(channelId, waiting);
      waiting.push(callback);
      if (waiting.length > MOST_IN_WAITING) waiting.shift();
    }
  }

  @action('Init a channel')
  initChannel(record: ActiveChannelFragment): ChannelModel {
    const channel = this.createChannel(record.id);
    channel.updateData(record);
    this.activeChannel = channel;
    for (const callback of this.eventsInWaiting.get(record.id) ?? []) callback(channel);
    this.eventsInWaiting.clear();
    return channel;
  }

  @action('Clear the active channel')
  clearChannel(): void {
    this.activeChannel = undefined;
  }
}
