/*
 * Keeps the read state of conversations in step with what the member has seen. An opened
 * conversation, a new message, returning focus and the mark-all action lead to ReadMarks, which
 * takes the ids of conversations that are still unread. The store holds the read state, while the
 * client conversation state holds the divider, whose place is derived from the read state before
 * that changes. When a change is refused, an error is shown and the affected conversations are
 * loaded again.
 */
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { repeatable } from '#connection/client/call-context.ts';
import { messengerMarkConversationAsUnread } from '#connection/operations/messenger.ts';
import { $AuthenticatedClientService, $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { watchTruthy } from '#core/container/reactions.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import type { Environment } from '#core/environment/environment.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { $Environment } from '#core/service-ids.ts';
import { $FriendRequestsService } from '#profile/contacts/service-ids.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { ConversationStore } from '../cache/conversation-store.ts';
import { isConversationUnread } from '../cache/is-conversation-unread.ts';
import { isWritten } from '../cache/message-kinds.ts';
import type { MessengerService, NewPrivateMessage } from '../messenger-service.ts';
import type { MessengerMiniChatService } from '../mini-chat/messenger-mini-chat-service.ts';
import {
  $ConversationStore,
  $MessengerConversationService,
  $MessengerMiniChatService,
  $MessengerService,
} from '../service-ids.ts';
import type { MessengerConversationService } from '../state/messenger-conversation-service.ts';
import { ReadMarks } from './read-marks.ts';

/** Decides which messages count as read, and where the divider before the unread ones is placed. */
export class ReadSystemService {
  static readonly inject = [
    $MessengerService,
    $AuthenticatedClientService,
    $UserService,
    $SnackbarService,
    $Environment,
    $MessengerConversationService,
    $MessengerMiniChatService,
    $ConversationStore,
    $FriendRequestsService,
  ] as const;

  readonly dispose = Disposable.fn();

  private readonly readMarks;

  constructor(
    private readonly messenger: MessengerService,
    private readonly connection: AuthenticatedClientService,
    private readonly users: UserService,
    private readonly snackbars: SnackbarService,
    private readonly environment: Environment,
    private readonly conversations: MessengerConversationService,
    private readonly miniChat: MessengerMiniChatService,
    private readonly store: ConversationStore,
    private readonly friendRequests: ServiceOf<typeof $FriendRequestsService>,
  ) {
    // Tracked by `dispose`, so it ends together with this service. The callback receives the ids
    // whose change was refused.
    this.readMarks = this.dispose.track(new ReadMarks(connection, store, ids => this.handleRefused(ids)));
    // Messages that arrive without focus leave a shown conversation unread, so it has to be marked
    // once focus returns.
    this.dispose.track(
      watchTruthy(
        { name: 'Mark Current Conversation Active when app has focus' },
        () => environment.hasFocus,
        () => {
          for (const id of this.shownConversationIds) this.markAsReadWhenSeen(id);
        },
      ),
    );
  }

  /** Returns true if the conversation is open in the messenger or in the mini chat. */
  isShown(conversationId: string): boolean {
    return this.shownConversationIds.includes(conversationId);
  }

  /**
   * Handles all pages of unread conversations, and friend requests. Conversations that receive a message in the meantime
   * stay unread.
   */
  async markAllConversationsAsRead(): Promise<void> {
    for (const { user } of this.friendRequests.friendRequestsForConversation) {
      this.friendRequests.markFriendRequestAsRead(user.id);
    }
    const { UNREAD: unread } = this.store.lists;
    const changed = new Set<string>();
    // Has to listen before the first page is handled, because a message can arrive during any wait
    // for `loadMore`. With a, b and c in the list and a message for b during the wait, the next
    // round passes only a and c.
    const listening = this.messenger.onNewMessage.sub(({ conversation }) => changed.add(conversation.id));
    let isPageLoaded = true;
    while (isPageLoaded) {
      // Reads the whole list again in each round, not just the page that was added.
      const ids = unread.conversations.map(({ id }) => id).filter(id => !changed.has(id));
      if (ids.length > 0) this.markConversationsAsRead(ids);
      // Leaves `isPageLoaded` true, so reaching the last page shows no error below. Only a
      // `loadMore` that answers false does.
      if (!unread.hasMore) break;
      isPageLoaded = await this.store.loadMore('UNREAD');
      if (this.dispose.disposed) return;
    }
    listening.dispose();
    if (!isPageLoaded) this.snackbars.showGenericError();
  }

  /** Called during rendering. The conversation is marked as read afterwards, because that changes other components. */
  handleConversationOpened(conversationId: string): void {
    // The divider has to be placed first: it depends on the conversation still being unread. The
    // microtask runs after the current synchronous code, so the old read state is still there at
    // this point.
    this.placeUnreadDivider(conversationId);
    queueMicrotask(() => this.markUnreadConversationAsRead(conversationId));
  }

  /** Called when an open conversation has loaded the messages missed during an outage. They count as new. */
  handleMissedMessages(conversationId: string): void {
    const readState = this.store.conversationOf(conversationId)?.readState;
    // Nothing is missed if the conversation is unknown or already read, or if ReadMarks already
    // has it.
    if (!readState || !isConversationUnread(readState) || this.readMarks.has(conversationId)) return;
    const state = this.conversations.getOrCreateClientConversationState(conversationId);
    // An existing divider stays where it is, so messages that were already below it remain there.
    if (state.messageIdBeforeUnreadDivider === undefined) this.placeUnreadDivider(conversationId);
    state.noteNewMessage();
    if (this.environment.hasFocus) this.markAsReadWhenSeen(conversationId);
  }

  markConversationsAsRead(ids: readonly string[]): Promise<void> {
    // The callers in this class don't wait for this promise. Refusals reach them through
    // `handleRefused` instead.
    return this.readMarks.add(ids);
  }

  async markConversationAsUnread(id: string): Promise<void> {
    // A mark as read that is still held for this conversation would contradict the change below,
    // so it is dropped first.
    this.readMarks.forget(id);
    // Changes the store before the server has answered. If the answer is a failure,
    // `handleRefused` loads the conversation again.
    this.store.changeConversation(id, known => ({ ...known, readState: { ...known.readState, markedAsUnread: true } }));
    const result = await this.connection.currentMv3Client.mutateWithResultPromise(
      messengerMarkConversationAsUnread,
      { id },
      repeatable,
    );
    if (!result.isOk()) this.handleRefused([id]);
  }

  /** Called after the store has counted the message as unread. */
  async handleNewMessage({ conversation: { id }, conversationMessage: message }: NewPrivateMessage): Promise<void> {
    // Loading can leave the conversation unknown, and the service can be disposed during the wait,
    // so both are checked again afterwards.
    if (!this.store.conversationOf(id)) await this.store.loadConversation(id);
    if (this.dispose.disposed || !this.store.conversationOf(id)) return;

    const state = this.conversations.getOrCreateClientConversationState(id);
    const isOwn = message.sender.id === this.users.currentUser?.id;
    // Writing a message implies that the earlier ones were read, even if the conversation isn't
    // shown here. Unlike returning focus, this doesn't spare conversations marked as unread by
    // hand. Own messages that aren't written ones continue below.
    if (isOwn && isWritten(message)) {
      // Newer messages haven't been seen, for example if this one is announced again after a lost answer.
      if (this.store.conversationOf(id)?.latestConversationMessage?.id !== message.id) return;
      state.clearMessageIdBeforeUnreadDivider();
      this.markUnreadConversationAsRead(id);
      return;
    }
    // Hidden conversations get their divider in `handleConversationOpened`.
    if (!this.isShown(id)) return;
    if (!isOwn) state.noteNewMessage();
    const readState = this.store.conversationOf(id)?.readState;
    // With focus the message counts as seen at once. Without focus, or after the member has marked
    // the conversation as unread, it gets a divider instead.
    if (this.environment.hasFocus && !readState?.markedAsUnread) {
      if (readState && isConversationUnread(readState)) this.readMarks.addSeen(id);
    } else if (state.messageIdBeforeUnreadDivider === undefined) {
      const messages = this.store.historyOf(id).list?.messages ?? [];
      // If the history is m1, m2, m3 and m3 is new, `place` is 2 and the divider follows m2. At 0
      // there is no message before it, and at -1 the message isn't in the history, so no divider
      // is set.
      const place = messages.findLastIndex(each => each.id === message.id);
      if (place > 0) state.setMessageIdBeforeUnreadDivider(messages[place - 1]!.id);
    }
  }

  private get shownConversationIds(): readonly string[] {
    const ids = [this.messenger.getOpenConversationId(), this.miniChat.activeConversationId];
    return ids.filter(id => id !== undefined);
  }

  /**
   * Setting undefined for a conversation that is already read removes a divider left from an
   * earlier visit.
   */
  private placeUnreadDivider(conversationId: string): void {
    const readState = this.store.conversationOf(conversationId)?.readState;
    if (!readState) return;
    this.conversations
      .getOrCreateClientConversationState(conversationId)
      .setMessageIdBeforeUnreadDivider(
        isConversationUnread(readState) ? readState.lastReadConversationMessage?.id : undefined,
      );
  }

  /** Doesn't change conversations that the member has marked as unread. */
  private markAsReadWhenSeen(conversationId: string): void {
    // An unknown conversation passes this check too, but the method called next ignores it.
    if (!this.store.conversationOf(conversationId)?.readState.markedAsUnread)
      this.markUnreadConversationAsRead(conversationId);
  }

  /**
   * Does nothing for unknown or already read conversations, so callers needn't check first.
   */
  private markUnreadConversationAsRead(conversationId: string): void {
    const readState = this.store.conversationOf(conversationId)?.readState;
    if (readState && isConversationUnread(readState)) this.markConversationsAsRead([conversationId]);
  }

  private handleRefused(ids: readonly string[]): void {
    // An answer can still arrive after the service was disposed.
    if (this.dispose.disposed) return;
    this.snackbars.showGenericError();
    // The store may still hold the change that was refused, so each conversation is fetched anew.
    for (const id of ids) this.store.loadConversation(id);
  }
}
