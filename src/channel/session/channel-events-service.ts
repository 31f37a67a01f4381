/*
 * Takes each channel event from the subscription and turns it into a change of the channel it
 * names. `ChannelInfoManager.handle` applies the change at once if that channel is active, and
 * otherwise stores it until the channel is entered or the stored events are dropped. Messages
 * first pass the completeness check and the filter in `ActiveChannelService`. A join event for the
 * member themselves may also lead to loading and entering another channel.
 */
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { $AuthenticatedClientService, $UserService } from '#connection/service-ids.ts';
import { isAppBot } from '#connection/user/is-app-bot.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { JoinChannelService } from '../join/join-channel-service.ts';
import { $ActiveChannelService, $ChannelSubscriptionService, $JoinChannelService } from '../service-ids.ts';
import type { ActiveChannelService } from './active-channel-service.ts';
import type { SpokenMessage } from './channel-message.ts';
import type { ChannelEvent, ChannelSubscriptionService } from './channel-subscription-service.ts';
import { loadCurrentChannel } from './load-current-channel.ts';

/**
 * Applies the events of the service to the active channel, and opens the channel that the service moves the member to.
 */
export class ChannelEventsService {
  static readonly inject = [
    $ChannelSubscriptionService,
    $ActiveChannelService,
    $JoinChannelService,
    $AuthenticatedClientService,
    $UserService,
  ] as const;

  readonly dispose = Disposable.fn();

  constructor(
    { onChannelEvent }: ChannelSubscriptionService,
    private readonly active: ActiveChannelService,
    private readonly joins: JoinChannelService,
    private readonly connection: AuthenticatedClientService,
    private readonly users: UserService,
  ) {
    this.dispose.track(onChannelEvent.sub(event => this.handleChannelEvent(event)));
  }

  private handleChannelEvent(event: ChannelEvent): void {
    const { channels } = this.active;
    const { id } = event.channel;
    switch (event.__typename) {
      case 'ChannelMessageReceived':
        this.handleChannelMessage(id, event.msg);
        break;
      case 'ChannelUserJoined':
        // `followTo` pauses at its first `await`, so the change below is handled before any record
        // is requested. If no other join is running, the request then drops the stored change,
        // because the record will be newer.
        if (this.users.isCurrentUser(event.participant.user.id)) this.followTo(id);
        channels.handle(id, channel => channel.addUser(event.participant));
        break;
      case 'ChannelUserLeft': {
        const { user } = event;
        // The member's own departure changes nothing here. The active channel is replaced only
        // when a record is entered, and removed only by `clearActiveChannel`.
        if (!this.users.isCurrentUser(user.id)) channels.handle(id, channel => channel.removeUser(user.id));
        break;
      }
      case 'NicklistPriorityChanged':
        channels.handle(id, channel => channel.updatePriority(event.user.id, event.nicklistPriority));
        break;
      case 'NicklistIconsAdded':
        channels.handle(id, ({ nicklistState }) => nicklistState.addIcons(event.participants));
        break;
      case 'NicklistIconRemoved':
        channels.handle(id, ({ nicklistState }) => nicklistState.removeIcon(event.user.id, event.iconName));
        break;
      case 'ProfilePictureChanged':
      case 'ProfilePictureOverlaysChanged':
        channels.handle(id, channel => channel.updateUser(event.user));
    }
  }

  /**
   * Messages for the active channel are added without an `await`, so they keep their order. Only a
   * message from another channel waits for the check of its sender.
   */
  private async handleChannelMessage(channelId: string, message: SpokenMessage): Promise<void> {
    if (!this.active.receiveMessage(channelId, message)) return;
    const { activeChannel, channels } = this.active;
    if (message.__typename === 'ChannelMsgPrivateGroup') {
      // These messages are addressed to the member, so they are shown in any channel.
      activeChannel?.addMessage(message);
      activeChannel?.addBotMessage(message);
      return;
    }
    // There is no return here, so a system message also goes on to the channel it belongs to.
    if (message.__typename === 'ChannelMsgSystem') activeChannel?.addBotMessage(message);

    // With no active channel this is falsy, so the sender isn't checked and the message is stored.
    // With channel "a" active, a message from "b" goes to "a" if an app bot sent it, and is
    // otherwise stored for "b".
    const isElsewhere = activeChannel && activeChannel.id !== channelId;
    // Messages from apps are shown to all players, whichever channel they are in.
    const isFromApp = isElsewhere && (await isAppBot(message.sender.id, this.connection.currentMv3Client));
    // The active channel is read again because it may have changed during the check.
    if (isFromApp) this.active.activeChannel?.addMessage(message);
    else channels.handle(channelId, channel => channel.addMessage(message));
  }

  /** Called when the member has entered a channel. If no join is running, the service has moved them there. */
  private async followTo(channelId: string): Promise<void> {
    const { active, connection } = this;
    // Asked again after each `await`, since the member may have entered the channel, left or been
    // disconnected in the meantime.
    const isSettled = () =>
      this.dispose.disposed || active.state.kind !== 'active' || active.activeChannel?.id === channelId;
    // A join requested by the member causes the same event, and its answer may already open this
    // channel.
    await active.waitForRunningJoins();
    if (isSettled()) return;
    const record = await active.trackJoin(loadCurrentChannel(connection.currentMv3Client));
    // The record may name a different channel if the member has moved on since the event. It is
    // then ignored.
    if (isSettled() || record?.id !== channelId) return;
    const { groupInfo, name } = record;
    // Has to come before `initializeActiveChannel`, which marks the name as visited. In the other
    // order the warning would never appear.
    if (groupInfo.isAdultChannel && !active.hasChannelBeenVisited(name)) this.joins.displayAdultChannelWarning(name);
    active.initializeActiveChannel(record);
  }
}
