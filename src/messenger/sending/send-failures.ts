import { action } from 'mobx';
import type { CallError, DomainError } from '#connection/client/call-errors.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import type { $ProfileNavigationService } from '#profile/service-ids.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import type { ConversationStore } from '../cache/conversation-store.ts';
import type { MessengerService } from '../messenger-service.ts';
import type { ClientConversationState } from '../state/client-conversation-state.ts';
import { mapSendMessageError, type SendErrorSnackbar, type SendMessageError } from './map-send-message-error.ts';

export type SendFailure = CallError | DomainError<SendMessageError>;

/** Identifies a message that is being sent, even if the conversation shows no entry for it. */
export interface SendingMessageHandle {
  readonly conversation: ClientConversationState;
  readonly messageCorrelationId: string;
  /** True if the conversation shows the message, where it can be sent again. Otherwise, failures show a snackbar. */
  readonly hasEntry: boolean;
  /** Called if the service refuses the message for good, so that its text can return to the input field. */
  readonly onRefused?: () => void;
}

/** Decides which failures show a snackbar. Messages that can be sent again indicate that in their conversation. */
type SnackbarPolicy = 'always' | 'non-retryable only' | 'never';

/** Handles messages that couldn't be sent: shows the reason, and allows another try if that may help. */
export class SendFailures {
  constructor(
    private readonly snackbars: SnackbarService,
    private readonly i18n: I18n,
    private readonly store: ConversationStore,
    private readonly messenger: MessengerService,
    private readonly loadProfiles: () => Promise<ServiceOf<typeof $ProfileNavigationService>>,
  ) {}

  handleMutationError(failure: SendFailure, handles: readonly SendingMessageHandle[], policy: SnackbarPolicy): void {
    if (failure.kind === 'DomainError') {
      this.handleDomainError(failure.error, handles, policy);
      return;
    }
    if (policy === 'always' || handles.some(({ hasEntry }) => !hasEntry)) this.snackbars.showGenericError();
    for (const handle of handles) this.enableRetry(handle);
  }

  @action('Handle a refused message')
  handleDomainError(error: SendMessageError, handles: readonly SendingMessageHandle[], policy: SnackbarPolicy): void {
    const { canBeRetried, snackbar } = mapSendMessageError(error);
    const isSilent = canBeRetried && handles.every(({ hasEntry }) => hasEntry);
    if (policy === 'always' || (policy === 'non-retryable only' && !isSilent)) {
      this.showSendError(snackbar, handles[0]);
    }
    for (const handle of handles) {
      if (canBeRetried) this.enableRetry(handle);
      else {
        handle.conversation.sendingMessagesState.removeByMessageCorrelationId(handle.messageCorrelationId);
        handle.onRefused?.();
      }
    }
  }

  private showSendError(snackbar: SendErrorSnackbar | undefined, handle: SendingMessageHandle | undefined): void {
    if (!snackbar) {
      this.snackbars.showGenericError();
      return;
    }
    const nickname =
      handle && this.store.conversationOf(handle.conversation.conversationId)?.otherParticipants[0]?.nick;
    this.snackbars.showErrorSnackbarWithDefaults({
      type: snackbar.type,
      text: this.i18n.format(snackbar.text),
      subtext: this.i18n.format(snackbar.subtext, { nickname: nickname ?? '' }),
      button: snackbar.button && {
        text: this.i18n.format(snackbar.button),
        onPress: () => this.loadProfiles().then(profiles => profiles.showCurrentUserProfile()),
      },
    });
  }

  @action('Let a message be sent again')
  private enableRetry({ conversation, messageCorrelationId, hasEntry, onRefused }: SendingMessageHandle): void {
    if (!hasEntry) {
      onRefused?.();
      return;
    }
    conversation.sendingMessagesState.enableRetry(messageCorrelationId, conversation.latestMessageId);
    if (this.messenger.getOpenConversationId() !== conversation.conversationId) {
      conversation.sendingMessagesState.markAsUnread(messageCorrelationId);
    }
  }
}
