import { action, computed, observable, observableRef } from 'mobx';
import type { Mv3Client } from '#connection/client/mv3-client.ts';
import { sendMessage } from '#connection/operations/channel.ts';
import type { ActiveChannelFragment } from '#connection/operations/fragments/channels.generated.ts';
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import { onlyRecords } from '#core/foundation/lists.ts';
import {
  type ChannelGroupInfo,
  type ColorMode,
  colorModeOf,
  completeGroupInfo,
  defaultChannelGroupInfo,
} from './channel-look.ts';
import { type ChannelMessage, isWhole, type SpokenMessage } from './channel-message.ts';
import { BotMessageList, ChannelMessageList } from './message-lists.ts';
import { NicklistStateStore } from './nick-list-states.ts';
import { type ChannelParticipant, type ChannelUser, sortParticipants } from './participants.ts';

/** The channel that the member is in: its look, who is there, and what is said. */
export class ChannelModel {
  readonly id: string;

  @observable accessor name = '';
  @observableRef accessor groupInfo: ChannelGroupInfo = defaultChannelGroupInfo;

  /** By user id, in the order in which they took their place in the nick list. */
  readonly participants = observable.map<string, ChannelParticipant>([], { deep: false });
  readonly nicklistState = new NicklistStateStore();
  readonly messages: ChannelMessageList;
  readonly botMessages = new BotMessageList();

  constructor(
    id: string,
    private readonly client: Mv3Client,
    analytics: FirebaseAnalyticsService,
    /** Whether the member doesn't want to see a message. */
    private readonly isHidden: (message: SpokenMessage) => boolean = () => false,
  ) {
    this.id = id;
    this.messages = new ChannelMessageList(analytics);
  }

  /** The name that a channel shares with those that opened beside it when it was full. */
  @computed get mainChannelName(): string {
    const number = Number(this.id.split(':')[1]);
    return number > 1 ? this.name.split(' ').slice(0, -1).join(' ') : this.name;
  }

  @computed get colorMode(): ColorMode {
    return colorModeOf(this.groupInfo.backgroundColor);
  }

  /** Computed, so a burst of arrivals is sorted only once. */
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
    if (!this.participants.has(participant.user.id)) this.participants.set(participant.user.id, participant);
  }

  @action('Remove a user from the channel')
  removeUser(userId: string): void {
    this.participants.delete(userId);
    this.nicklistState.clearNicklistState(userId);
  }

  /** Moves the member behind all others with the same priority, even if it hasn't changed. */
  @action('Update the priority of a user')
  updatePriority(userId: string, nicklistPriority: number | null): void {
    const participant = this.participants.get(userId);
    if (!participant) return;
    this.participants.delete(userId);
    this.participants.set(userId, { ...participant, nicklistPriority });
  }

  /** Rows and nick list draw members from here, not from the cached records. */
  @action('Update a user of the channel')
  updateUser({ id, ...change }: Partial<ChannelUser> & { readonly id: string }): void {
    const participant = this.participants.get(id);
    if (participant) this.participants.set(id, { ...participant, user: { ...participant.user, ...change } });
  }

  /** To be called before a join that may lead here again. Returns a function that takes the answer's messages. */
  awaitRecentMessages(): (messages: readonly SpokenMessage[] | undefined) => void {
    const addToList = this.messages.awaitRecentMessages();
    return action('Add recent messages to the channel', answer => {
      const messages = answer && onlyRecords(answer).filter(message => isWhole(message) && !this.isHidden(message));
      addToList(messages);
      for (const message of messages ?? []) if (isForBotList(message)) this.addBotMessage(message);
    });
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

  /** Sends the text unchanged. Failures aren't shown here. */
  send(text: string) {
    return this.client.mutateWithResultPromise(sendMessage, { channelId: this.id, text });
  }
}

/** Bots speak to a member in private, or as the channel itself. */
const isForBotList = ({ __typename }: SpokenMessage) =>
  __typename === 'ChannelMsgPrivateGroup' || __typename === 'ChannelMsgSystem';
