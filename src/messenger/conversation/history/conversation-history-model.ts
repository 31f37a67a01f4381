/*
 * Derives the rows of a conversation from the stored history and the client's own state, as a
 * chain of computed values. Messages, together with those still being sent, become rows first;
 * recommendations and the partner's friend requests are then merged in by timestamp, and a mentor
 * hint may follow at the end. The opening name and the divider are fixed in the constructor,
 * whereas the rows follow the stores. The constructor also ends the opening trace once the history
 * has a list.
 */
import { computed } from 'mobx';
import { $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { props } from '#core/container/dependencies.ts';
import { observeEffect } from '#core/container/reactions.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { startOfToday } from '#core/i18n/clock.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { $I18n } from '#core/service-ids.ts';
import { $FriendRequestsService } from '#profile/contacts/service-ids.ts';
import type { ConversationStore } from '../../cache/conversation-store.ts';
import type { Message } from '../../cache/records.ts';
import type { Partner } from '../../cache/use-partner.ts';
import { conversationOpenedTrace } from '../../conversation-events.ts';
import { $ConversationStore, $MessengerConversationService } from '../../service-ids.ts';
import type { MessengerConversationService } from '../../state/messenger-conversation-service.ts';
import { createDayLabels } from './day-labels.ts';
import type { HistoryItem } from './history-items.ts';
import { insertByTimestamp } from './insert-by-timestamp.ts';
import { MessageItems } from './message-items.ts';

type FriendRequests = ServiceOf<typeof $FriendRequestsService>;

export interface ConversationHistoryProps {
  readonly conversationId: string;
  readonly partner: Partner;
  readonly scrollToMessageId?: string;
  readonly jump?: number;
  readonly wasMessageSentRecently: boolean;
}

/** Provides the rows of a conversation, and the one at which it opens. */
export class ConversationHistoryModel {
  static readonly inject = [
    props,
    $ConversationStore,
    $MessengerConversationService,
    $UserService,
    $FriendRequestsService,
    $I18n,
  ] as const;

  readonly dispose = Disposable.fn();

  /** The divider before the messages that were unread when the conversation was opened. Undefined without any. */
  readonly initialDivider: string | undefined;

  /** Changes each time the member opens the conversation at a message, even at the same one. */
  readonly name: string;

  private readonly state;
  private readonly history;
  private readonly messageItems = new MessageItems();
  /** The latest message, shown until all messages have been loaded. */
  private readonly latestAtOpening: readonly Message[];

  constructor(
    private readonly props: ConversationHistoryProps,
    store: ConversationStore,
    conversations: MessengerConversationService,
    private readonly users: UserService,
    private readonly friendRequests: FriendRequests,
    private readonly i18n: I18n,
  ) {
    // `jump` tells two openings at the same message apart: "c1 m7 1" becomes "c1 m7 2".
    this.name = `${props.conversationId} ${props.scrollToMessageId} ${props.jump}`;
    this.history = store.historyOf(props.conversationId);
    this.state = conversations.getOrCreateClientConversationState(props.conversationId);
    // Read only once, so the opening position stays the same when the state changes later.
    // `messages` reads the id again for each build.
    this.initialDivider = this.state.messageIdBeforeUnreadDivider && 'unread-divider';
    const latest = store.conversationOf(props.conversationId)?.latestConversationMessage;
    // `messages` passes on the sending messages as well, so a latest message that is still among
    // them would be handed over twice. The comparison goes through `keyOf`, because the sending
    // list is matched by that key and not by the stored id.
    const isBeingSent = (message: Message) =>
      this.state.sendingMessages.some(({ id }) => id === this.history.keyOf(message));
    this.latestAtOpening = latest && !isBeingSent(latest) ? [latest] : [];
    this.dispose.track(
      observeEffect({ name: 'Stop the trace when the messages are loaded' }, handle => {
        if (!this.history.list) return;
        // The first list is enough. Without this, each later change of the list would stop the
        // trace again. If the model is disposed earlier, `dispose.track` ends the effect.
        handle.dispose();
        conversationOpenedTrace.stop();
      }),
    );
  }

  /** True if the service has confirmed that the conversation is empty. */
  @computed get hasNoMessages(): boolean {
    // Without a list this compares undefined with 0 and gives false, so a history that is still
    // loading doesn't pass for an empty one.
    return this.history.list?.messages.length === 0;
  }

  @computed get hasOlderMessages(): boolean {
    // Until a list is there, older messages are assumed to exist.
    return this.history.list?.hasMore ?? true;
  }

  @computed get conversationItems(): readonly HistoryItem[] {
    const withRecommendations = insertByTimestamp(
      this.messages,
      this.state.friendRecommendationsState.recommendations,
      (recommendation, isNewestMessage) => ({
        type: 'friendRecommendation',
        uniqueKey: `friend-recommendation-${recommendation.timestamp}`,
        gap: 'small',
        recommendation,
        isNewestMessage,
      }),
    );
    const { partner } = this.props;
    const items = insertByTimestamp(
      withRecommendations,
      this.friendRequests.friendRequestsForConversation.filter(({ user }) => user.id === partner.id),
      request => ({
        type: 'receivedFriendRequest',
        uniqueKey: `received-friend-request-${request.user.id}`,
        gap: 'small',
        request,
      }),
    );
    // The hint has no timestamp to be sorted by, so it is appended after both merges and stays the
    // last row.
    if (!this.hasMentorHint) return items;
    const { hasNoMessages } = this;
    return [
      ...items,
      { type: 'mentorSystemHint', uniqueKey: 'mentor-system-first-message-tip', gap: 'small', hasNoMessages },
    ];
  }

  /** Computed separately, so that a friend request doesn't rebuild thousands of rows. */
  @computed get messages(): readonly HistoryItem[] {
    const activeUserId = this.users.currentUser?.id;
    if (!activeUserId) return [];
    // `??` falls back only while there is no list. Even an empty list replaces `latestAtOpening`.
    return this.messageItems.build({
      messages: this.history.list?.messages ?? this.latestAtOpening,
      sendingMessages: this.state.sendingMessages,
      sendingImages: this.state.sendingImagesState.images,
      lastReadId: this.state.messageIdBeforeUnreadDivider,
      activeUserId,
      keyOf: message => this.history.keyOf(message),
      dayLabelOf: this.dayLabels,
    });
  }

  /**
   * A potential mentee gets the hint only in a conversation confirmed as empty, so not while it
   * loads. For a mentee the number of messages doesn't matter, only whether one was sent recently.
   */
  private get hasMentorHint(): boolean {
    const { partner, wasMessageSentRecently } = this.props;
    if (partner.menteeStatus === 'PotentialMentee') return this.hasNoMessages;
    return partner.menteeStatus === 'Mentee' && !wasMessageSentRecently;
  }

  /**
   * A computed value notifies its readers only when its result differs. Within one day the number
   * stays the same, so `dayLabels` keeps its function and `messages` isn't rebuilt because of the
   * clock.
   */
  @computed private get today(): number {
    return startOfToday();
  }

  @computed private get dayLabels(): (time: number) => string {
    // read here so that the labels are computed again at midnight
    return this.today ? createDayLabels(this.i18n) : () => '';
  }
}
