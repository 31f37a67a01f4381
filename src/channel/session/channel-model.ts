import { action, computed, observable, observableRef } from 'mobx';
import type { Mv3Client } from '#connection/client/mv3-client.ts';
import { sendMessage } from '#connection/operations/channel.ts';
import type { ActiveChannelFragment } from '#connection/operations/fragments/channels.generated.ts';
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import { onlyRecords } from '#core/foundation/lists.ts';
import { RecentChanges } from '#core/foundation/recent-changes.ts';
import {
  type ChannelGroupInfo,
  type ColorMode,
  colorModeOf,
  completeGroupInfo,
  defaultChannelGroupInfo,
} from './channel-look.ts';
import type { ChannelMessage, SpokenMessage } from './channel-message.ts';
import { loadCurrentChannel } from './load-current-channel.ts';
import { BotMessageList, ChannelMessageList } from './message-lists.ts';
import { NicklistStateStore } from './nick-list-states.ts';
import { type ChannelParticipant, type ChannelUser, sortParticipants } from './participants.ts';

/** The channel that the member is in, with its colours, members and messages. */
export class ChannelModel {
  readonly id: string;

  @observable accessor name = '';
  @observableRef accessor groupInfo: ChannelGroupInfo = defaultChannelGroupInfo;

  /** By user id, sorted by the time of arrival or of the last change of priority. */
  readonly participants = observable.map<string, ChannelParticipant>([], { deep: false });
  readonly nicklistState = new NicklistStateStore();
  readonly messages: ChannelMessageList;
  readonly botMessages = new BotMessageList();

  private readonly participantChanges = new RecentChanges();

  constructor(
    id: string,
    private readonly client: Mv3Client,
    analytics: FirebaseAnalyticsService,
    /** Called with each message of a record. Returns whether it should be shown. */
    private readonly receiveMessage: (message: SpokenMessage) => boolean = () => true,
  ) {
    this.id = id;
    this.messages = new ChannelMessageList(analytics);
  }

  /**
   * The channel's name without the number of the room. When a channel is full, the service opens further rooms with
   * numbers.
   */
  @computed get mainChannelName(): string {
    const number = Number(this.id.split(':')[1]);
    return number > 1 ? this.name.split(' ').slice(0, -1).join(' ') : this.name;
  }

  @computed get colorMode(): ColorMode {
    return colorModeOf(this.groupInfo.backgroundColor);
  }

  /** Cached, so that many arrivals at once are sorted only once. */
  @computed get sortedParticipants(): readonly ChannelParticipant[] {
    return sortParticipants(this.participants.values());
  }

  @action('Update channel data')
  updateData({ name, participants, groupInfo }: ActiveChannelFragment): void {
    this.name = name;
    const present = onlyRecords(participants).filter(({ user }) => user instanceof Object);
    this.participants.replace(present.map(participant => [participant.user.id, participant]));
    this.groupInfo = completeGroupInfo(groupInfo);
  }

  @action('Add a user to the channel')
  addUser(participant: ChannelParticipant): void {
    this.changeParticipants(() => {
      if (!this.participants.has(participant.user.id)) this.participants.set(participant.user.id, participant);
    });
  }

  @action('Remove a user from the channel')
  removeUser(userId: string): void {
    this.changeParticipants(() => this.participants.delete(userId));
    this.nicklistState.clearNicklistState(userId);
  }

  /**
   * Changes the priority and moves the member behind all others with the same one, even if the priority is unchanged.
   */
  @action('Update the priority of a user')
  updatePriority(userId: string, nicklistPriority: number | null): void {
    this.changeParticipants(() => {
      const participant = this.participants.get(userId);
      if (!participant) return;
      this.participants.delete(userId);
      this.participants.set(userId, { ...participant, nicklistPriority });
    });
  }

  /** Updates a member's data. Messages and the nick list use this data instead of the query cache. */
  @action('Update a user of the channel')
  updateUser({ id, ...change }: Partial<ChannelUser> & { readonly id: string }): void {
    this.changeParticipants(() => {
      const participant = this.participants.get(id);
      if (participant) this.participants.set(id, { ...participant, user: { ...participant.user, ...change } });
    });
  }

  /**
   * Must be called when the service is asked for the member's channel. The returned function takes the answer, and
   * makes the changes again that have arrived since. It ignores the record of another channel.
   */
  expectRecord(): (record: ActiveChannelFragment) => void {
    const makeNewerChanges = this.participantChanges.expect();
    const addRecentMessages = this.messages.expectRecentMessages();
    return action('Take the record of the channel', record => {
      if (record.id !== this.id) return;
      this.updateData(record);
      makeNewerChanges();
      addRecentMessages(this.receiveMessages(record));
    });
  }

  /** Shows the messages whose events are late or lost. Resolves to false if the service doesn't answer. */
  async loadMissedMessages(): Promise<boolean> {
    const record = await loadCurrentChannel(this.client);
    if (record?.id === this.id) this.messages.addMissed(this.receiveMessages(record));
    return record !== undefined;
  }

  /** Called when messages may get lost. New ones then wait until `expectRecord` has brought the missing ones. */
  holdMessages(): void {
    this.messages.hold();
  }

  addMessage(message: ChannelMessage): void {
    this.messages.add(message);
  }

  addBotMessage(message: ChannelMessage): void {
    this.botMessages.add(message);
  }

  getMessages(): readonly ChannelMessage[] {
    return this.messages.messages;
  }

  getBotMessages(): readonly ChannelMessage[] {
    return this.botMessages.messages;
  }

  clearMessages(): void {
    this.messages.clear();
  }

  /** Returns the recent messages that the member's filters don't hide. */
  private receiveMessages({ recentMessages }: ActiveChannelFragment): readonly SpokenMessage[] {
    const messages = onlyRecords(recentMessages).filter(this.receiveMessage);
    for (const message of messages) if (isForBotList(message)) this.addBotMessage(message);
    return messages;
  }

  private changeParticipants(change: () => void): void {
    this.participantChanges.note(change);
    change();
  }

  /** Sends the text unchanged. The caller has to handle errors. */
  send(text: string) {
    return this.client.mutateWithResultPromise(sendMessage, { channelId: this.id, text });
  }
}

/** Whether a message belongs to the list of bot messages. Bots use whispers and system messages. */
const isForBotList = ({ __typename }: SpokenMessage) =>
  __typename === 'ChannelMsgPrivateGroup' || __typename === 'ChannelMsgSystem';
