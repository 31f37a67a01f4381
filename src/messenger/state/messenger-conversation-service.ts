/*
 * Keeps one client-side state per conversation id, created on the first request and shared by
 * later callers. A friend recommendation that arrives through the subscription uses the same
 * lookup, so it is kept even if nobody has asked for that conversation yet. Disposing the service
 * also disposes what it tracks: the subscription and the states.
 */
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { conversationWithParticipants, friendRecommendationSubscription } from '#connection/operations/messenger.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { ConversationStore } from '../cache/conversation-store.ts';
import { $ConversationStore } from '../service-ids.ts';
import { ClientConversationState } from './client-conversation-state.ts';

/** Finds conversations, and keeps their client-side states. */
export class MessengerConversationService {
  static readonly inject = [$AuthenticatedClientService, $ConversationStore] as const;

  readonly dispose = Disposable.fn();

  private readonly states = new Map<string, ClientConversationState>();

  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly store: ConversationStore,
  ) {
    this.dispose.track(
      connection.currentMv3Client.subscribeToPrimaryData(
        friendRecommendationSubscription,
        {},
        {
          // The arrival time becomes the key by which the recommendation is later marked as sent
          // or removed.
          next: id => this.getOrCreateClientConversationState(id).friendRecommendationsState.add(Date.now()),
        },
      ),
    );
  }

  getOrCreateClientConversationState(conversationId: string): ClientConversationState {
    let state = this.states.get(conversationId);
    if (!state) {
      state = new ClientConversationState(conversationId, this.connection, this.store);
      // A state holds timers, picture URLs and a subscription to the history, which have to end
      // with the service.
      this.dispose.track(state);
      this.states.set(conversationId, state);
    }
    return state;
  }

  /** Returns the id of the conversation with a member. Undefined if the service finds none. */
  async getConversationId(userId: string): Promise<string | undefined> {
    const { currentMv3Client } = this.connection;
    const result = await currentMv3Client.queryWithResultPromise(conversationWithParticipants, { ids: [userId] });
    // A failed query gives undefined too, so callers can't tell it from a missing conversation.
    return result.isOk() ? result.value?.id : undefined;
  }
}
