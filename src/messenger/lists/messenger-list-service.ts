import { computed } from 'mobx';
import { $UserOnlineStatusService } from '#connection/service-ids.ts';
import type { UserOnlineStatusService } from '#connection/user/user-online-status-service.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { uniqueBy } from '#core/foundation/lists.ts';
import { $FriendRequestsService } from '#profile/contacts/service-ids.ts';
import { $ClientSettingsService } from '#settings/service-ids.ts';
import { aggregateUnreadState, unreadStateToBadge } from '#shell/navigation/badge-count.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { ListState } from '../cache/conversation-list.ts';
import type { ConversationStore } from '../cache/conversation-store.ts';
import type { Conversation } from '../cache/records.ts';
import type { MessengerService } from '../messenger-service.ts';
import { $ConversationStore, $MessengerService } from '../service-ids.ts';
import {
  type ConversationListEntry,
  sortConversationEntries,
  toConversationListEntry,
} from './conversation-entries.ts';
import { MessengerListQuery } from './messenger-list-query.ts';

type FriendRequestsService = ServiceOf<typeof $FriendRequestsService>;
type ClientSettingsService = ServiceOf<typeof $ClientSettingsService>;

const partnerId = ({ otherParticipants }: Conversation) => otherParticipants[0]?.id;

/** Provides the member's lists of conversations to the messenger, the navigation and the dashboard. */
export class MessengerListService {
  static readonly inject = [
    $ClientSettingsService,
    $MessengerService,
    $ConversationStore,
    $SnackbarService,
    $FriendRequestsService,
    $UserOnlineStatusService,
  ] as const;

  readonly dispose = Disposable.fn();

  readonly messengerOverviewQuery;
  readonly messengerUnreadQuery;
  private archiveQuery: MessengerListQuery | undefined;

  constructor(
    private readonly settings: ClientSettingsService,
    private readonly messenger: MessengerService,
    private readonly store: ConversationStore,
    private readonly snackbars: SnackbarService,
    private readonly friendRequests: FriendRequestsService,
    onlineStatus: UserOnlineStatusService,
  ) {
    this.messengerOverviewQuery = this.createQuery('NOT_ARCHIVED');
    this.messengerUnreadQuery = this.createQuery('UNREAD');
    this.dispose.track(
      onlineStatus.followList(() => this.unarchivedConversations.flatMap(({ otherParticipants }) => otherParticipants)),
    );
  }

  /** Created when the member first opens the archive. */
  get messengerArchiveQuery(): MessengerListQuery {
    this.archiveQuery ??= this.createQuery('ARCHIVED');
    return this.archiveQuery;
  }

  get unarchivedConversations(): readonly Conversation[] {
    return this.messengerOverviewQuery.conversations;
  }

  get archivedConversations(): readonly Conversation[] {
    return this.messengerArchiveQuery.conversations;
  }

  /** Includes conversations with a new friend request. */
  @computed get unreadConversations(): readonly Conversation[] {
    const requesterIds = new Set(
      this.friendRequests.friendRequestsForConversation
        .filter(({ readState }) => readState.unreadMessageCount > 0)
        .map(({ user }) => user.id),
    );
    const withRequest = this.unarchivedConversations.filter(conversation =>
      requesterIds.has(partnerId(conversation) ?? ''),
    );
    return uniqueBy([...withRequest, ...this.messengerUnreadQuery.conversations], ({ id }) => id);
  }

  /**
   * The badge in the navigation. Includes new friend requests from members who already have a conversation with the
   * member.
   */
  @computed get unreadBadge(): string | undefined {
    const partners = new Set(this.unarchivedConversations.map(partnerId));
    const requests = this.friendRequests.friendRequestsForConversation.filter(({ user }) => partners.has(user.id));
    return unreadStateToBadge(aggregateUnreadState([...this.unreadConversations, ...requests]));
  }

  @computed get unarchivedConversationsOverviewItems(): readonly ConversationListEntry[] {
    return sortConversationEntries(this.unarchivedConversations.map(toConversationListEntry));
  }

  @computed get activeConversation(): ConversationListEntry | undefined {
    const id = this.messenger.getOpenConversationId();
    const isActive = (conversation: Conversation) => conversation.id === id;
    const active = this.unarchivedConversations.find(isActive) ?? this.unreadConversations.find(isActive);
    return active && toConversationListEntry(active);
  }

  /** Keeps the open conversation in the list after it was read, until another one is opened. */
  @computed get unreadConversationsAndActiveConversation(): readonly ConversationListEntry[] {
    const { activeConversation } = this;
    const openId = this.messenger.getOpenConversationId();
    const others = this.unreadConversations.filter(({ id }) => id !== openId).map(toConversationListEntry);
    return sortConversationEntries(activeConversation ? [activeConversation, ...others] : others);
  }

  /** All conversations, or only the unread ones if the member has chosen that. */
  get overviewConversations(): readonly ConversationListEntry[] {
    return this.settings.conversationListFilterType === 'UNREAD_MESSAGES'
      ? this.unreadConversationsAndActiveConversation
      : this.unarchivedConversationsOverviewItems;
  }

  /** Returns the newest conversation that is older than the given time, or else the oldest one. */
  getNextConversationId(timestamp: number): string | undefined {
    const entries = this.overviewConversations;
    const next = entries.find(entry => entry.timestamp !== 'invalid' && entry.timestamp < timestamp);
    return (next ?? entries.at(-1))?.conversationId;
  }

  private createQuery(state: ListState): MessengerListQuery {
    return this.dispose.track(new MessengerListQuery(this.store, this.snackbars, state));
  }
}
