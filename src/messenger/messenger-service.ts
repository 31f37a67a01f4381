import { action } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { MutationOperation, PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import {
  archiveConversation,
  deleteConversation,
  messengerSubscription,
  restoreConversation,
} from '#connection/operations/messenger.ts';
import { $AuthenticatedClientService, $IgnoreService } from '#connection/service-ids.ts';
import type { IgnoreService } from '#connection/user/ignore-service.ts';
import { reportFailure } from '#core/failures/report-failure.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { $I18n } from '#core/service-ids.ts';
import type { AutocompleteProviderService } from '#shell/autocomplete/autocomplete-provider-service.ts';
import { $AutocompleteProviderService, $ViewService } from '#shell/service-ids.ts';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import type { SnackbarData, SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { Bursts } from '#ui/lists/bursts.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { ConversationStore } from './cache/conversation-store.ts';
import { isReadable } from './cache/read-records.ts';
import {
  archiveConversationSnackbar,
  deleteConversationSnackbar,
  restoreConversationSnackbar,
} from './conversation-snackbars.ts';
import type { ConversationParams, MessengerRouteViewState } from './messenger-route-view-state.ts';
import { $ConversationStore, $MessengerConversationService, messengerViewId } from './service-ids.ts';
import type { MessengerConversationService } from './state/messenger-conversation-service.ts';

type MessengerEvent = PrimaryDataOf<typeof messengerSubscription>;
type EventOf<TName> = Extract<MessengerEvent, { __typename: TName }>;

export type NewPrivateMessage = EventOf<'MessengerMessageReceived'>;
export type StarredStateChange = EventOf<'MessengerMessageStarredStateChanged'>;

type VisibilityAnswer = PrimaryDataOf<typeof archiveConversation>;

/** Receives the events of the member's conversations, and passes them on to the messenger's other services. */
export class MessengerService {
  static readonly inject = [
    $AuthenticatedClientService,
    $IgnoreService,
    $SnackbarService,
    $MessengerConversationService,
    $ViewService,
    $AutocompleteProviderService,
    $ConversationStore,
    $I18n,
  ] as const;

  readonly dispose = Disposable.fn();

  private readonly bursts = this.dispose.track(new Bursts<MessengerEvent>(events => this.handleEvents(events)));
  private readonly newMessages = new EventEmitter<[NewPrivateMessage]>();
  private readonly changes = new EventEmitter<[EventOf<'MessengerMessageChanged'>]>();
  private readonly starStates = new EventEmitter<[StarredStateChange]>();
  private readonly readStates = new EventEmitter<[EventOf<'MessengerConversationReadStateChanged'>]>();
  private readonly visibilities = new EventEmitter<[EventOf<'MessengerConversationVisibilityChanged'>]>();

  readonly onNewMessage = this.newMessages.asEvent();
  readonly onMessageChanged = this.changes.asEvent();
  readonly onMessageStarStateChanged = this.starStates.asEvent();
  readonly onConversationReadStateChanged = this.readStates.asEvent();
  readonly onConversationVisibilityChanged = this.visibilities.asEvent();

  constructor(
    private readonly connection: AuthenticatedClientService,
    ignores: IgnoreService,
    private readonly snackbars: SnackbarService,
    private readonly conversations: MessengerConversationService,
    private readonly views: ViewService,
    suggestions: AutocompleteProviderService,
    private readonly store: ConversationStore,
    private readonly i18n: I18n,
  ) {
    this.dispose.track(
      connection.currentMv3Client.subscribeToPrimaryData(
        messengerSubscription,
        { pixelDensity: getPixelDensity() },
        { next: event => this.receive(event) },
      ),
    );
    this.dispose.track(ignores.onIgnoreStateChanged.sub(change => store.changePartner(change)));
    this.dispose.track(suggestions.registerUserProvider(() => this.getOpenPartners()));
  }

  /**
   * Returns the conversation that the member can see. Observable. On phones, an overlay hides the conversation below
   * it.
   */
  getOpenConversationId(): string | undefined {
    return this.openConversation?.conversationId;
  }

  /** Returns true if the conversation is open and was opened at this message. */
  isMessageOpen({ conversationId, scrollToMessageId }: ConversationParams): boolean {
    const { openConversation } = this;
    return (
      openConversation?.conversationId === conversationId && openConversation.scrollToMessageId === scrollToMessageId
    );
  }

  deleteConversation(id: string): Promise<boolean> {
    return this.setVisibility(deleteConversation, id, deleteConversationSnackbar(this.i18n));
  }

  /** Shows the snackbar after a success. Failures always show an error. */
  archiveConversation(
    id: string,
    snackbar: SnackbarData | false = archiveConversationSnackbar(this.i18n),
  ): Promise<boolean> {
    return this.setVisibility(archiveConversation, id, snackbar);
  }

  restoreConversation(id: string): Promise<boolean> {
    return this.setVisibility(restoreConversation, id, restoreConversationSnackbar(this.i18n));
  }

  private async setVisibility<TData>(
    operation: MutationOperation<VisibilityAnswer, TData, { id: string }>,
    id: string,
    success: SnackbarData | false,
  ): Promise<boolean> {
    const result = await this.connection.currentMv3Client.mutateWithResultPromise(operation, { id });
    if (this.dispose.disposed) return result.isOk();
    if (!result.isOk()) {
      this.snackbars.showGenericError();
      return false;
    }
    const visibility = result.value.conversation?.visibility;
    if (visibility) this.store.changeConversation(id, known => ({ ...known, visibility }));
    if (success) this.snackbars.showSnackbar(success);
    return true;
  }

  private get openConversation(): Partial<ConversationParams> | undefined {
    const view = this.views.findViewInOverlay(messengerViewId) ?? this.views.findView(messengerViewId)?.visibleView;
    return (view?.state as MessengerRouteViewState | undefined)?.topConversationRoute()?.params;
  }

  private getOpenPartners() {
    const id = this.getOpenConversationId();
    const isLoaded = id && this.store.historyOf(id).list;
    return (isLoaded && this.store.conversationOf(id)?.otherParticipants.slice(0, 1)) || [];
  }

  /** Lets only messages of others wait for each other. Any other event is handled at once, with those before it. */
  private receive(event: MessengerEvent): void {
    this.bursts.add(event);
    if (event.__typename !== 'MessengerMessageReceived' || event.messageCorrelationId) this.bursts.flush();
  }

  @action('Handle events of the messenger')
  private handleEvents(events: readonly MessengerEvent[]): void {
    for (const event of events) this.handleEvent(event);
  }

  /** An unreadable event only affects its own message or change. */
  private handleEvent(event: MessengerEvent): void {
    try {
      if (event.__typename === 'MessengerMessageReceived' && !isReadable(event.conversationMessage)) {
        this.store.reloadMissedMessage(event.conversation.id);
      } else {
        this.passOn(event);
      }
    } catch (error) {
      reportFailure('An event of the messenger could not be read', error);
    }
  }

  private passOn(event: MessengerEvent): void {
    const isRepeated =
      event.__typename === 'MessengerMessageReceived' &&
      this.store.historyOf(event.conversation.id).isRepeated(event.conversationMessage);
    this.store.take(event);
    if (isRepeated) return;
    switch (event.__typename) {
      case 'MessengerMessageReceived':
        this.newMessages.emit(event);
        break;
      case 'MessengerMessageChanged':
        this.changes.emit(event);
        break;
      case 'MessengerMessageStarredStateChanged':
        this.starStates.emit(event);
        break;
      case 'MessengerConversationReadStateChanged':
        this.readStates.emit(event);
        break;
      case 'MessengerConversationVisibilityChanged':
        this.visibilities.emit(event);
        break;
      case 'MessengerUserTypingStarted':
        this.handleUserTypingEvent(event);
        break;
      case 'MessengerUserTypingStopped':
        this.handleUserStoppedTypingEvent(event);
    }
  }

  @action private handleUserTypingEvent(event: EventOf<'MessengerUserTypingStarted'>): void {
    const state = this.conversations.getOrCreateClientConversationState(event.conversation.id);
    state.setOtherParticipantTyping(event.willReceiveStopEvent);
  }

  @action private handleUserStoppedTypingEvent(event: EventOf<'MessengerUserTypingStopped'>): void {
    this.conversations.getOrCreateClientConversationState(event.conversation.id).clearOtherParticipantTyping();
  }
}
