import { action, observableRef } from 'mobx';
import type { ActiveChannelFragment } from '#connection/operations/fragments/channels.generated.ts';
import type { ChannelModel } from './channel-model.ts';

type ChannelCallback = (channel: ChannelModel) => void;

/** Maximum number of events stored for a channel that isn't active yet. */
const MAX_WAITING_EVENTS = 1000;

/** Keeps the active channel, and stores the events of other channels in case one of them becomes active. */
export class ChannelInfoManager {
  @observableRef accessor activeChannel: ChannelModel | undefined;
  /** Stored events by channel id. Events may arrive before the answer to the join. */
  private readonly eventsInWaiting = new Map<string, ChannelCallback[]>();

  constructor(private readonly createChannel: (id: string) => ChannelModel) {}

  handle(channelId: string, callback: ChannelCallback): void {
    if (this.activeChannel?.id === channelId) callback(this.activeChannel);
    else {
      const waiting = this.eventsInWaiting.get(channelId) ?? [];
      this.eventsInWaiting.set(channelId, waiting);
      waiting.push(callback);
      if (waiting.length > MAX_WAITING_EVENTS) waiting.shift();
    }
  }

  /** Called when a channel is requested. Its record will be newer than the events that have arrived so far. */
  forgetEvents(): void {
    this.eventsInWaiting.clear();
  }

  @action('Init a channel')
  initChannel(record: ActiveChannelFragment): void {
    const channel = this.createChannel(record.id);
    const takeRecord = channel.expectRecord();
    for (const callback of this.eventsInWaiting.get(record.id) ?? []) callback(channel);
    this.eventsInWaiting.clear();
    takeRecord(record);
    this.activeChannel = channel;
  }

  @action('Clear the active channel')
  clearChannel(): void {
    this.activeChannel = undefined;
  }
}
