import type { ServiceOf } from '#core/container/service-id.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { $FriendRequestsService } from '#profile/contacts/service-ids.ts';
import { $ViewService } from '#shell/service-ids.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import type { ConversationStore } from '../cache/conversation-store.ts';
import type { MessengerListService } from '../lists/messenger-list-service.ts';
import type { MessengerRouteViewState } from '../messenger-route-view-state.ts';
import type { MessengerService } from '../messenger-service.ts';
import {
  $ConversationStore,
  $MessengerConversationService,
  $MessengerListService,
  $MessengerService,
  messengerViewId,
} from '../service-ids.ts';
import type { MessengerConversationService } from '../state/messenger-conversation-service.ts';

type FriendRequestsService = ServiceOf<typeof $FriendRequestsService>;

/** Opens the next conversation when the open one was archived, or has to be left for another reason. */
export class MessengerOverviewService {
  static readonly inject = [
    $ViewService,
    $MessengerService,
    $MessengerConversationService,
    $MessengerListService,
    $FriendRequestsService,
    $ConversationStore,
  ] as const;

  readonly dispose = Disposable.fn();

  constructor(
    private readonly views: ViewService,
    private readonly messenger: MessengerService,
    private readonly conversations: MessengerConversationService,
    private readonly lists: MessengerListService,
    friendRequests: FriendRequestsService,
    private readonly store: ConversationStore,
  ) {
    this.dispose.track([
      messenger.onConversationVisibilityChanged.sub(({ conversation }) =>
        this.handleVisibilityChanged(conversation.id),
      ),
      friendRequests.onReceivedFriendRequestAdded.sub(({ id }) => this.removeFriendRecommendations(id)),
    ]);
  }

  /** If this conversation is open, opens the next one below it instead. The timestamp determines its place in the list. */
  leaveConversation(id: string, timestamp: number): void {
    if (id === this.messenger.getOpenConversationId()) this.openNextConversation(timestamp);
  }

  /** Does nothing for deleted conversations, because the menu that deletes them already leaves the screen. */
  private handleVisibilityChanged(id: string): void {
    const conversation = this.store.conversationOf(id);
    const latest = conversation?.latestConversationMessage;
    if (conversation?.visibility !== 'ARCHIVED' || !latest || id !== this.messenger.getOpenConversationId()) return;
    // Delayed until the lists have changed.
    this.dispose.track(disposableTimeout(1, () => this.openNextConversation(Number(latest.timestamp))));
  }

  /** Opens the conversation in the same place as the last one: in the view or in its overlay. */
  private openNextConversation(timestamp: number): void {
    const conversationId = this.lists.getNextConversationId(timestamp);
    const request = messengerViewId.with((state: MessengerRouteViewState) =>
      conversationId ? state.withConversation({ conversationId }) : state.withOverview(),
    );
    if (this.views.isViewInOverlay(messengerViewId)) this.views.openViewAsOverlay(request);
    else this.views.openView(request);
  }

  /** Removes the friend suggestion once the partner has sent a friend request. */
  private removeFriendRecommendations(userId: string): void {
    const conversation = this.lists.unarchivedConversations.find(
      ({ otherParticipants }) => otherParticipants[0]?.id === userId,
    );
    if (!conversation) return;
    this.conversations.getOrCreateClientConversationState(conversation.id).friendRecommendationsState.removeAll();
  }
}
