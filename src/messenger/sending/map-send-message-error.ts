/*
 * Translates the service's reason for refusing a private message into what the client does next:
 * whether another try is possible, and which snackbar explains the refusal. A table covers the
 * known error types, a filter reason covers the missing profile picture, and anything else can be
 * retried. The results hold text descriptors, so the caller still has to format them.
 */
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import type { messengerSendMessage } from '#connection/operations/messenger.ts';
import type { SendMessageErrorType } from '#connection/schema.generated.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { sendErrorTexts as texts } from './send-error-texts.ts';

export type SendMessageError = NonNullable<PrimaryDataOf<typeof messengerSendMessage>['error']>;

/** The message about a refused private message. If there is none, the generic error is shown. */
export interface SendErrorSnackbar {
  readonly type: string;
  readonly text: MessageDescriptor;
  /**
   * May contain the placeholder `{nickname}`, which `SendFailures` fills in. The main text is
   * formatted without values.
   */
  readonly subtext: MessageDescriptor;
  readonly button?: MessageDescriptor;
}

export interface SendErrorMapping {
  readonly canBeRetried: boolean;
  readonly snackbar?: SendErrorSnackbar;
}

/**
 * Builds a final refusal with an explanation but without a button.
 */
const refusal = (type: string, text: MessageDescriptor, subtext: MessageDescriptor): SendErrorMapping => ({
  canBeRetried: false,
  snackbar: { type, text, subtext },
});

/**
 * Partial on purpose of the lookup below: a type without an entry yields undefined and falls
 * through to the filter reason. An entry without a snackbar is still final.
 */
const refusals: Partial<Record<SendMessageErrorType, SendErrorMapping>> = {
  POSTBOX_IS_FULL: refusal('sendMessagePostboxIsFull', texts.postboxIsFull, texts.postboxIsFullSubtext),
  IS_MODERATOR: refusal('sendMessageIsModerator', texts.isModerator, texts.isModeratorSubtext),
  CONTACT_FILTER: refusal('sendMessageContactFilter', texts.contactFilter, texts.contactFilterSubtext),
  INVALID_MESSAGE: { canBeRetried: false },
  INVALID_USER: { canBeRetried: false },
  IMAGES_BLOCKED_PING_PONG_DEPTH: refusal('imageErrorBlockedPingPong', texts.picturesNotYet, texts.picturesPingPong),
  IMAGES_SNAPS_NOT_ALLOWED: refusal('imageErrorNotAllowed', texts.picturesNotYet, texts.picturesNotAllowed),
  IMAGES_BLOCKED: refusal('imageErrorBlocked', texts.picturesNot, texts.picturesBlocked),
  IMAGES_SNAP_SERVER_UNAVAILABLE: refusal('imageErrorUnavailable', texts.picturesNot, texts.picturesUnavailable),
  TOO_MANY_MESSAGES_WITHOUT_PONG: refusal(
    'tooManyMessagesWithoutPong',
    texts.tooManyMessages,
    texts.tooManyMessagesSubtext,
  ),
};

const withoutPicture: SendErrorMapping = {
  canBeRetried: false,
  snackbar: {
    type: 'sendMessageFilteredByNoProfilePic',
    text: texts.noProfilePicture,
    subtext: texts.noProfilePictureSubtext,
    button: texts.noProfilePictureButton,
  },
};

/**
 * Returns the error message for a refused private message, and whether it can be sent again. Unknown reasons may be
 * temporary.
 */
export function mapSendMessageError({ type, filterReason }: SendMessageError): SendErrorMapping {
  // The table wins over the filter reason. `POSTBOX_IS_FULL` gives its entry whatever the filter
  // reason is; a type without an entry gives `withoutPicture` for `NO_PROFILE_PICTURE`, and
  // otherwise `{ canBeRetried: true }`.
  return refusals[type] ?? (filterReason === 'NO_PROFILE_PICTURE' ? withoutPicture : { canBeRetried: true });
}
