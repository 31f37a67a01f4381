/*
 * Sends texts, quotes, smileys and forwarded messages, and keeps the conversation's entries in
 * step with the outcome. Texts, quotes and smileys share one path: `send` records the message in
 * the module-wide set and adds an entry, then `doSend` waits for the conversation's turn, calls
 * the service and settles the record. Forwarding takes a path of its own, with one request for all
 * recipients, no turns and no record, so it isn't restored after a new login. A retry from an
 * entry re-enters the same path with the same correlation id. When a new instance is created, it
 * restores the recorded messages of the current member.
 */
import { action, observableRef } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { repeatable } from '#connection/client/call-context.ts';
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import { keepCurrent } from '#connection/client/keep-current.ts';
import {
  forwardMessage,
  messengerSendMessage,
  quoteMessage,
  reactionSmileys,
  sendConversationStarterSmiley,
  sendNicknameChangeSmileyReaction,
  sendSmileyReaction,
} from '#connection/operations/messenger.ts';
import { $AuthenticatedClientService, $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { lazy } from '#core/container/dependencies.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { errorResult, okResult, type Result } from '#core/foundation/result.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { $I18n } from '#core/service-ids.ts';
import { $ProfileNavigationService } from '#profile/service-ids.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import successPicture from '#ui/pictures/success.svg';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { ConversationStore } from '../cache/conversation-store.ts';
import type { Message } from '../cache/records.ts';
import type { MessengerService } from '../messenger-service.ts';
import { $ConversationStore, $MessengerConversationService, $MessengerService } from '../service-ids.ts';
import type { MessengerConversationService } from '../state/messenger-conversation-service.ts';
import { makeCorrelationId } from './make-correlation-id.ts';
import { forwardTexts } from './send-error-texts.ts';
import { type SendFailure, SendFailures, type SendingMessageHandle } from './send-failures.ts';
import { type SendingContent, SendingMessageFactory } from './sending-message-factory.ts';
import { SendingOrder } from './sending-order.ts';
import { type UnsentMessage, unsentMessages } from './unsent-messages.ts';

type ProfileNavigationService = ServiceOf<typeof $ProfileNavigationService>;

/**
 * `onRefused` is kept in the message's record as well as in its handle, so it is still attached
 * when the message is restored in a later session.
 */
interface SendOptions {
  readonly onRefused?: () => void;
}

export type ReactionSmiley = PrimaryDataOf<typeof reactionSmileys>[number];
/**
 * The two fields have separate uses: `id` goes to the service, and `textRepresentation` is what
 * the entry shows in the meantime.
 */
type Smiley = Pick<ReactionSmiley, 'id' | 'textRepresentation'>;

/** Sends private messages. They are shown immediately, and failures are reported. */
export class SendMessageService {
  /**
   * Must list the ids in the order of the constructor's parameters. The lazy one arrives as a
   * function that returns a promise, so the profile area is loaded only when that function is
   * called.
   */
  static readonly inject = [
    $SnackbarService,
    $AuthenticatedClientService,
    lazy($ProfileNavigationService),
    $UserService,
    $MessengerConversationService,
    $MessengerService,
    $ConversationStore,
    $I18n,
  ] as const;

  /**
   * Methods that continue after an `await` check `dispose.disposed` before they touch entries or
   * show snackbars, because the session may have ended in the meantime.
   */
  readonly dispose = Disposable.fn();

  private readonly failures;
  private readonly sendingMessageFactory;
  /**
   * Belongs to this instance, so a restored message doesn't wait for a turn that was left open in
   * an earlier session.
   */
  private readonly order;

  /** The smileys that can be sent as a quick answer to a message. Empty until the service has answered. */
  @observableRef accessor reactionSmileys: readonly ReactionSmiley[] = [];

  constructor(
    private readonly snackbars: SnackbarService,
    private readonly connection: AuthenticatedClientService,
    loadProfiles: () => Promise<ProfileNavigationService>,
    private readonly users: UserService,
    private readonly conversations: MessengerConversationService,
    messenger: MessengerService,
    private readonly store: ConversationStore,
    private readonly i18n: I18n,
  ) {
    this.failures = new SendFailures(snackbars, i18n, store, messenger, loadProfiles);
    // Passed as a function, since the current user may not be known yet. It is read each time an
    // entry is created.
    this.sendingMessageFactory = new SendingMessageFactory(() => users.currentUser);
    // Only seconds in the state `Authorized` count towards the longest turn, so an outage doesn't
    // let later texts overtake an earlier one.
    this.order = new SendingOrder(() => connection.connectionState === 'Authorized');
    this.dispose.track(
      keepCurrent(connection, reactionSmileys, {}, { onAnswer: smileys => this.setReactionSmileys(smileys) }),
    );
    // The copy is needed because the restoring waits for the user first. A message sent during
    // that wait joins the set and gets its entry from `send`; reading the live set afterwards
    // would add a second entry for it.
    this.restoreUnsentMessages([...unsentMessages]);
  }

  /**
   * The promise settles after the service has answered, which includes the wait for earlier texts
   * of the conversation. A failure arrives as an error result, after the entry and the snackbar
   * have been dealt with.
   */
  sendMessage(conversationId: string, text: string, options?: SendOptions): Promise<Result<undefined, SendFailure>> {
    return this.send(conversationId, { kind: 'text', text }, options, (client, messageCorrelationId) =>
      client.mutateWithResultPromise(
        messengerSendMessage,
        { id: conversationId, text, messageCorrelationId },
        repeatable,
      ),
    );
  }

  /**
   * Returns nothing, so the caller learns of a refusal only through `onRefused`. The request names
   * just the quoted message; `conversationId` decides where the entry appears and whose turn is
   * awaited.
   */
  quoteMessage(conversationId: string, message: Message, text: string, options?: SendOptions): void {
    this.send(conversationId, { kind: 'quote', text, message }, options, (client, messageCorrelationId) =>
      client.mutateWithResultPromise(quoteMessage, { messageId: message.id, text, messageCorrelationId }, repeatable),
    );
  }

  /**
   * Takes no options: a refused smiley has no text that would have to return to the field.
   */
  sendSmileyReaction(conversationId: string, messageId: string, smiley: Smiley) {
    return this.sendSmiley(conversationId, smiley, (client, messageCorrelationId) =>
      client.mutateWithResultPromise(
        sendSmileyReaction,
        { messageId, smileyId: smiley.id, messageCorrelationId },
        repeatable,
      ),
    );
  }

  /**
   * Has no message to refer to, so the request carries the conversation's id instead.
   */
  sendConversationStarterSmiley(conversationId: string, smiley: Smiley) {
    return this.sendSmiley(conversationId, smiley, (client, messageCorrelationId) =>
      client.mutateWithResultPromise(
        sendConversationStarterSmiley,
        { conversationId, smileyId: smiley.id, messageCorrelationId },
        repeatable,
      ),
    );
  }

  sendNicknameChangeSmileyReaction(conversationId: string, smiley: Smiley) {
    return this.sendSmiley(conversationId, smiley, (client, messageCorrelationId) =>
      client.mutateWithResultPromise(
        sendNicknameChangeSmileyReaction,
        { conversationId, smileyId: smiley.id, messageCorrelationId },
        repeatable,
      ),
    );
  }

  /**
   * Resolves when the entries are added and the request has started, not when the service has
   * answered. The outcome is shown by entries and snackbars.
   */
  async forwardMessage(message: Message, recipientIds: readonly string[]): Promise<void> {
    const conversationIds = await Promise.all(recipientIds.map(id => this.conversations.getConversationId(id)));
    if (this.dispose.disposed) return;
    // All recipients share one id, so that a repeated request doesn't deliver the message twice.
    const messageCorrelationId = makeCorrelationId();
    // Stays parallel to `recipientIds`. A recipient without a known conversation gets `undefined`
    // instead of being left out, because the results are later matched by position.
    const handles = conversationIds.map((conversationId, place) => {
      if (!conversationId) return undefined;
      // The one recipient of this entry, so that a retry doesn't address the others again. With
      // the recipients 2 and 3, the entry at place 1 retries with `['3']`.
      const recipients = recipientIds.slice(place, place + 1);
      const content = { kind: 'forward', message } as const;
      // The callback refers to `handle` before it is assigned. That works because it runs only on
      // a retry, when the assignment is long done.
      const handle = this.addSendingMessage({ conversationId, content, messageCorrelationId }, () =>
        this.doForwardMessage(message, recipients, [handle], messageCorrelationId),
      );
      return handle;
    });
    this.doForwardMessage(message, recipientIds, handles, messageCorrelationId);
  }

  /** Returns the time of the member's last message, in ms. Undefined if this client knows of none. */
  getLastSentTime(conversationId: string): number | undefined {
    // Without a current user this is `undefined`, which matches no sender, so the result is
    // `undefined` too.
    const userId = this.users.currentUser?.id;
    const latest = this.store.conversationOf(conversationId)?.latestConversationMessage;
    // As long as no history is loaded, the conversation's latest message is the only one to go by.
    // If the partner wrote it, the result is `undefined` even if the member has written before.
    const messages = this.store.historyOf(conversationId).list?.messages ?? (latest ? [latest] : []);
    const last = messages.findLast(({ sender }) => sender.id === userId);
    return last && Number(last.timestamp);
  }

  @action('Set the reaction smileys') private setReactionSmileys(smileys: readonly ReactionSmiley[]): void {
    this.reactionSmileys = smileys;
  }

  /**
   * Read anew for each attempt, so that a retry uses the client of the moment and not the one from
   * the first attempt.
   */
  private get client() {
    return this.connection.currentMv3Client;
  }

  /**
   * Treats the smiley as a text, so it waits for its turn and is restored like one.
   */
  private sendSmiley(conversationId: string, { textRepresentation: text }: Smiley, send: UnsentMessage['send']) {
    return this.send(conversationId, { kind: 'text', text }, undefined, send);
  }

  private send(
    conversationId: string,
    content: SendingContent,
    { onRefused }: SendOptions = {},
    send: UnsentMessage['send'],
  ): Promise<Result<undefined, SendFailure>> {
    // Remembered with the message, so that after a login with another account it isn't restored
    // there.
    const userId = this.users.currentUser?.id;
    const message = { userId, conversationId, content, messageCorrelationId: makeCorrelationId(), onRefused, send };
    // Must happen before the request starts. If the session ends while the request is open, the
    // record is all that is left of the message.
    unsentMessages.add(message);
    const handle = this.addSendingMessage(message, () => this.doSend(handle, message));
    return this.doSend(handle, message);
  }

  /** Sends a message. Retries use the same correlation id, so that the message can't arrive twice. */
  private async doSend(handle: SendingMessageHandle, message: UnsentMessage): Promise<Result<undefined, SendFailure>> {
    // The client is read inside the callback, when the turn has come. The wait may be long enough
    // for the connection to have changed.
    const result = await this.order.send(message.conversationId, () =>
      message.send(this.client, message.messageCorrelationId),
    );
    // The entry stays for now: the message's event removes it, or a newly loaded page if that
    // event is lost.
    if (result.isOk()) {
      unsentMessages.delete(message);
      handle.conversation.noteAccepted(message.messageCorrelationId);
      return okResult(undefined);
    }
    const failure = result.value as SendFailure;
    // Set even after disposal, because the next session uses it to put the restored entry in its
    // place.
    message.failedAfterId = handle.conversation.latestMessageId;
    if (!this.dispose.disposed) {
      this.failures.handleMutationError(failure, [handle], 'non-retryable only');
      // No entry means that nobody can retry: either the refusal was final and the entry was
      // removed, or there was none from the start. Keeping the record would bring the message back
      // after the next login. After disposal this is skipped, so the record remains for the next
      // session.
      if (!handle.conversation.sendingMessagesState.has(message.messageCorrelationId)) unsentMessages.delete(message);
    }
    return errorResult(failure);
  }

  /** Restores the messages that weren't sent before the last session ended unexpectedly. */
  private async restoreUnsentMessages(messages: readonly UnsentMessage[]): Promise<void> {
    // The constructor doesn't wait for this method, and the user may still be loading when the
    // service is created.
    const { id } = await this.users.getCurrentUser();
    if (this.dispose.disposed) return;
    // Messages of other members stay in the set untouched.
    for (const message of messages.filter(({ userId }) => userId === id)) {
      // `true` skips the look at the store, which may not have loaded this conversation so soon
      // after the login. Without it the message could be left without an entry to retry from.
      const handle = this.addSendingMessage(message, () => this.doSend(handle, message), true);
      // Only offers the retry. Nothing is sent until the member asks for it.
      handle.conversation.sendingMessagesState.enableRetry(message.messageCorrelationId, message.failedAfterId);
    }
  }

  /**
   * Adds an entry for the message to its conversation. Bots answer immediately and need no entry; unknown conversations
   * can't show one.
   */
  @action('Add a message on its way')
  private addSendingMessage(
    { conversationId, content, messageCorrelationId, onRefused }: Omit<UnsentMessage, 'userId' | 'send'>,
    resend: () => void,
    hasEntry = this.canShowEntry(conversationId),
  ): SendingMessageHandle {
    // Needed even without an entry, because the handle's conversation is also told about accepted
    // messages and asked for its latest one.
    const conversation = this.conversations.getOrCreateClientConversationState(conversationId);
    const entry = this.sendingMessageFactory.createMessage(conversationId, content, messageCorrelationId, () => {
      conversation.sendingMessagesState.disableRetry(messageCorrelationId);
      resend();
    });
    if (hasEntry) conversation.sendingMessagesState.add(entry);
    // `hasEntry` tells the handling of failures whether the conversation shows anything for this
    // message. If not, the failure has to be reported in another way.
    return { conversation, messageCorrelationId, hasEntry, onRefused };
  }

  /**
   * Looks at the first other participant only. Conversation `c` with a member gives true; a bot,
   * an empty list of participants or a conversation that isn't in the store gives false.
   */
  private canShowEntry(conversationId: string): boolean {
    const partner = this.store.conversationOf(conversationId)?.otherParticipants[0];
    return Boolean(partner && !partner.isAppBot);
  }

  /**
   * Serves the first attempt with all recipients as well as the retry of a single entry.
   * `recipients` and `handles` must have the same order in both cases.
   */
  private async doForwardMessage(
    message: Message,
    recipients: readonly string[],
    handles: readonly (SendingMessageHandle | undefined)[],
    messageCorrelationId: string,
  ): Promise<void> {
    // For steps that concern the request as a whole. The loop below uses `handles`, since leaving
    // out the gaps would shift the places.
    const known = handles.filter(handle => handle !== undefined);
    const result = await this.client.mutateWithResultPromise(
      forwardMessage,
      { messageId: message.id, recipients: [...recipients], messageCorrelationId },
      repeatable,
    );
    if (this.dispose.disposed) return;
    // The request failed as a whole, so no recipient has a result of their own and all entries are
    // treated alike.
    if (!result.isOk()) {
      this.failures.handleMutationError(result.value as SendFailure, known, 'always');
      return;
    }

    const errors = result.value.results?.map(({ messageError }) => messageError) ?? [];
    handles.forEach((handle, place) => {
      const error = errors[place];
      if (error) {
        // With a single recipient the error itself is reported. With several it isn't, because the
        // count in the final snackbar covers it.
        this.failures.handleDomainError(error, handle ? [handle] : [], errors.length === 1 ? 'always' : 'never');
      } else if (handle) {
        // Only the first recipient's event contains the correlation id, so the other entries are removed here.
        if (handle === known[0]) handle.conversation.noteAccepted(handle.messageCorrelationId);
        else handle.conversation.sendingMessagesState.removeByMessageCorrelationId(handle.messageCorrelationId);
      }
    });
    // For the results refused and delivered this passes 1 and 2, which gives "1 of 2".
    this.showForwarded(errors.filter(error => !error).length, errors.length);
  }

  private showForwarded(successCount: number, totalCount: number): void {
    // A single recipient's error has been reported already, so a second snackbar would repeat it.
    // With several recipients the single errors were held back, and this is the only report.
    if (successCount === 0) {
      if (totalCount !== 1) this.snackbars.showGenericError();
      return;
    }
    const isOne = totalCount === 1;
    // The type contains both counts, for example `forwardManyMessageSuccess_1_2`, so different
    // outcomes have different types.
    this.snackbars.showSnackbar({
      type: isOne ? 'forwardOneMessageSuccess' : `forwardManyMessageSuccess_${successCount}_${totalCount}`,
      text: this.i18n.format(forwardTexts.success),
      subtext: isOne
        ? this.i18n.format(forwardTexts.successOne)
        : this.i18n.format(forwardTexts.successMany, { successCount, totalCount }),
      adornment: successPicture,
    });
  }
}
