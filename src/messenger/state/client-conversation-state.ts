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

/**
 * The time in ms after which the partner no longer counts as typing. Longer if the service has announced a separate
 * event for the end.
 */
const TYPING_MS = { withStopEvent: 31_000, withoutStopEvent: 3000 };

/** If the event of an accepted message takes longer (in ms), it counts as lost and the newest page is loaded. */
const ECHO_MS = 5000;

/** The state of a conversation that exists only in this client. Kept until the logout. */
export class ClientConversationState {
  readonly dispose = Disposable.fn();
  readonly sendingMessagesState = new SendingMessagesState();
  readonly sendingImagesState = new SendingImagesState();
  readonly friendRecommendationsState = new FriendRecommendationsState();

  /** True if the newest message is visible. */
  @observable accessor scrolledToBottom = true;

  /** The picture that the member has chosen but not sent yet. */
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
      store.historyOf(conversationId).onMessagesListed.sub(names => {
        this.sendingImagesState.recognize(store.historyOf(conversationId).list?.messages ?? []);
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

  /** The message below which one that fails now is shown. Null if the conversation is empty. */
  get latestMessageId(): string | null | undefined {
    const conversation = this.store.conversationOf(this.conversationId);
    return conversation && (conversation.latestConversationMessage?.id ?? null);
  }

  /** Call this when the service has accepted a message or picture. If its event is lost, the newest page is loaded. */
  noteAccepted(name: string): void {
    if (this.dispose.disposed) return;
    this.store.historyOf(this.conversationId).noteAccepted(name);
    this.echoCheck.dispose();
    this.echoCheck = disposableTimeout(ECHO_MS, () => {
      const sending = [...this.sendingMessages, ...this.sendingImagesState.images];
      if (sending.some(({ canRetry }) => !canRetry)) this.store.loadNewest(this.conversationId);
    });
  }

  /** True if a message failed to be sent while another conversation was open. */
  @computed get isUnread(): boolean {
    return this.sendingMessages.some(({ isUnread }) => isUnread);
  }

  /** The message that the member is quoting. */
  get selectedMessageToQuote(): Message | undefined {
    return this._selectedMessageToQuote;
  }

  /** Selects the message to quote. Closes the suggestions, because there is only space for one of them. */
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

  /** The last message read before new ones arrived. The divider is shown after it. */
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

  /** False if there are new messages below the visible ones. */
  get hasSeenUnreadMessage(): boolean {
    return this._hasSeenUnreadMessage;
  }

  /** Called for each new message. It counts as unseen if the member has scrolled up. */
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

  /** Failures are ignored, because the partner's client resets the indicator after a while. */
  sendTyping(): void {
    void this.connection.currentMv3Client.mutateWithResultPromise(sendTyping, { id: this.conversationId });
  }

  sendStopTyping(): void {
    void this.connection.currentMv3Client.mutateWithResultPromise(sendStopTyping, { id: this.conversationId });
  }
}
