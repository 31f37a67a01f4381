import { action, actionBound, computed, observable, observableRef } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { sendStopTyping, sendTyping } from '#connection/operations/messenger.ts';
import { runNamedAction } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import type { ConversationStore } from '../cache/conversation-store.ts';
import type { Message } from '../cache/records.ts';
import type { UploadSource } from '../conversation/lightbox/lightbox-source.ts';
import { FriendRecommendationsState } from './friend-recommendations-state.ts';
import { SendingImagesState } from './sending-images-state.ts';
import { SendingMessagesState } from './sending-messages-state.ts';
import type { SuggestionsType } from './suggestions-type.ts';

/** How long the partner counts as typing without another event. Longer if a stop event was announced. */
const TYPING_MS = { withStopEvent: 31_000, withoutStopEvent: 3000 };

/** If the echo of an accepted message takes longer, it counts as lost and the newest page is loaded. */
const ECHO_MS = 5000;

/** What only this client knows of a conversation. It lasts until the logout. */
export class ClientConversationState {
  readonly dispose = Disposable.fn();
  readonly sendingMessagesState = new SendingMessagesState();
  readonly sendingImagesState = new SendingImagesState();
  readonly friendRecommendationsState = new FriendRecommendationsState();

  /** Whether the member reads the newest message. */
  @observable accessor scrolledToBottom = true;

  /** The picture that the member is about to send. */
  @observableRef accessor chosenImage: UploadSource | undefined;

  @observableRef private accessor _selectedMessageToQuote: Message | undefined;
  @observableRef private accessor _activeSuggestionsType: SuggestionsType | undefined;
  @observableRef private accessor _selectedMessageIdForSuggestions: string | undefined;
  @observableRef private accessor _messageIdBeforeUnreadDivider: string | undefined;
  @observable private accessor _hasSeenUnreadMessage = true;
  @observable private accessor _isOtherParticipantTyping = false;
  private typingReset = Disposable.empty;
  private echoCheck = Disposable.empty;

  constructor(
    readonly conversationId: string,
    private readonly connection: AuthenticatedClientService,
    private readonly store: ConversationStore,
  ) {
    this.dispose.track(() => this.typingReset.dispose());
    this.dispose.track(() => this.echoCheck.dispose());
    this.dispose.track(this.sendingImagesState);
    this.dispose.track(
      store.historyOf(conversationId).onOwnMessagesListed.sub(names => {
        for (const name of names) {
          this.sendingMessagesState.removeByMessageCorrelationId(name);
          this.sendingImagesState.remove(name);
        }
      }),
    );
  }

  get sendingMessages() {
    return this.sendingMessagesState.messages;
  }

  /** Call it when the service has accepted a message or picture. If its event was lost, the newest page is loaded. */
  noteAccepted(name: string): void {
    if (this.dispose.disposed) return;
    this.store.historyOf(this.conversationId).noteAccepted(name);
    this.echoCheck.dispose();
    this.echoCheck = disposableTimeout(ECHO_MS, () => {
      const sending = [...this.sendingMessages, ...this.sendingImagesState.images];
      if (sending.some(({ canRetry }) => !canRetry)) this.store.loadNewest(this.conversationId);
    });
  }

  /** Whether a message failed here while another conversation was open. */
  @computed get isUnread(): boolean {
    return this.sendingMessages.some(({ isUnread }) => isUnread);
  }

  /** The message that the member replies to. */
  get selectedMessageToQuote(): Message | undefined {
    return this._selectedMessageToQuote;
  }

  /** A quote and a bar of suggestions never stand there together. */
  @actionBound setSelectedMessageToQuote(message: Message): void {
    this.clearSelectedMessageIdForSuggestions();
    this._selectedMessageToQuote = message;
  }

  @actionBound clearSelectedMessageToQuote(): void {
    this._selectedMessageToQuote = undefined;
  }

  get activeSuggestionsType(): SuggestionsType | undefined {
    return this._activeSuggestionsType;
  }

  get selectedMessageIdForSuggestions(): string | undefined {
    return this._selectedMessageIdForSuggestions;
  }

  @actionBound setSelectedMessageIdForSuggestions(messageId: string, type: SuggestionsType): void {
    this.clearSelectedMessageToQuote();
    this._selectedMessageIdForSuggestions = messageId;
    this._activeSuggestionsType = type;
  }

  @actionBound clearSelectedMessageIdForSuggestions(): void {
    this._selectedMessageIdForSuggestions = undefined;
    this._activeSuggestionsType = undefined;
  }

  /** The last message that was read before new ones came. */
  get messageIdBeforeUnreadDivider(): string | undefined {
    return this._messageIdBeforeUnreadDivider;
  }

  @actionBound setMessageIdBeforeUnreadDivider(id: string | undefined): void {
    this._messageIdBeforeUnreadDivider = id;
    if (!this.scrolledToBottom) this._hasSeenUnreadMessage = id === undefined;
  }

  @actionBound clearMessageIdBeforeUnreadDivider(): void {
    this.setMessageIdBeforeUnreadDivider(undefined);
  }

  /** False while new messages stand below what the member reads. */
  get hasSeenUnreadMessage(): boolean {
    return this._hasSeenUnreadMessage;
  }

  /** Called for each new message. A member who reads further up hasn't seen it yet. */
  @actionBound noteNewMessage(): void {
    if (!this.scrolledToBottom) this._hasSeenUnreadMessage = false;
  }

  @actionBound markUnreadAsSeen(): void {
    this._hasSeenUnreadMessage = true;
  }

  @action('Set scrolled to bottom') setScrolledToBottom(isAtBottom: boolean): void {
    this.scrolledToBottom = isAtBottom;
    if (isAtBottom) this.markUnreadAsSeen();
  }

  get isOtherParticipantTyping(): boolean {
    return this._isOtherParticipantTyping;
  }

  @actionBound setOtherParticipantTyping(willReceiveStopEvent: boolean): void {
    this.typingReset.dispose();
    this._isOtherParticipantTyping = true;
    const time = willReceiveStopEvent ? TYPING_MS.withStopEvent : TYPING_MS.withoutStopEvent;
    this.typingReset = disposableTimeout(time, () =>
      runNamedAction('Reset typing indicator', () => this.clearOtherParticipantTyping()),
    );
  }

  @actionBound clearOtherParticipantTyping(): void {
    this.typingReset.dispose();
    this._isOtherParticipantTyping = false;
  }

  /** A lost signal hurts nobody: the partner's client forgets the last one by itself. */
  sendTyping(): void {
    void this.connection.currentMv3Client.mutateWithResultPromise(sendTyping, { id: this.conversationId });
  }

  sendStopTyping(): void {
    void this.connection.currentMv3Client.mutateWithResultPromise(sendStopTyping, { id: this.conversationId });
  }
}
