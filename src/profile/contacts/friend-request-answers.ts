/*
 * Turns the service's answer to a friend request into what the member sees and what analytics
 * records. `sendFriendRequest` handles success first and takes the sent snackbar; for anything
 * else it asks `friendRequestRefusal`, which looks the answer up in a table. An answer without an
 * entry, or none at all, gets a general analytics name and no snackbar data of its own.
 */
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import type { sendFriendRequest } from '#connection/operations/profile.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import type { SnackbarData } from '#ui/feedback/snackbar-service.ts';
import friendshipPicture from '#ui/pictures/friendship.svg';

type Answer = PrimaryDataOf<typeof sendFriendRequest>['__typename'];

/** Why a friend request wasn't sent. */
interface Refusal {
  /** The refusal's name in analytics. Without a name, it isn't reported. */
  readonly item?: string;
  /** Replaces the generic error. */
  readonly snackbar?: (i18n: I18n) => Partial<SnackbarData>;
}

const texts = defineTexts({
  sent: { id: 'add-friend.success', de: 'Freundschaftsanfrage gesendet!', en: 'Friendship request sent!' },
  notAllowed: {
    id: 'add-friend.not-allowed',
    de: 'Du kannst diesem Mitglied keine Freundschaftsanfrage senden',
    en: 'You cannot send this user a friend request',
  },
  senderLimit: {
    id: 'add-friend.sender-limit',
    de: 'Maximale Anzahl an Freunden erreicht',
    en: 'Maximum number of friends reached',
  },
  noConversation: {
    id: 'add-friend.conversation-depth.text',
    de: 'Noch keine Unterhaltung vorhanden',
    en: 'No conversation available',
  },
  startConversation: {
    id: 'add-friend.conversation-depth.subtext',
    de: 'Beginne eine Unterhaltung mit diesem Mitglied',
    en: 'Start a conversation with this user',
  },
});

const notAllowed: Refusal = {
  item: 'SendFriendRequestCantSendError',
  // The subtext key is there with undefined, so spreading this over defaults clears theirs, which
  // leaving it out wouldn't do.
  snackbar: i18n => ({ type: 'friend-request-error', text: i18n.format(texts.notAllowed), subtext: undefined }),
};

/**
 * Success has no entry, so it would come out as a general error if a caller didn't sort it out
 * before.
 */
const refusals: Partial<Record<Answer, Refusal>> = {
  ReceiverFriendLimitReachedError: notAllowed,
  NotAllowedByReceiverError: notAllowed,
  SenderFriendLimitReachedError: {
    item: 'SendFriendRequestLimitReachedError',
    // Gives only a subtext, so type and text are left to the defaults.
    snackbar: i18n => ({ subtext: i18n.format(texts.senderLimit) }),
  },
  ConversationDepthNotReachedError: {
    // There is no item beside it, so `sendFriendRequest` shows this hint without calling `track`.
    snackbar: i18n => ({
      type: 'AddFriendConversationDepth',
      text: i18n.format(texts.noConversation),
      subtext: i18n.format(texts.startConversation),
    }),
  },
};

/** Pass undefined if the service couldn't be reached. */
export const friendRequestRefusal = (answer: Answer | undefined): Refusal =>
  (answer && refusals[answer]) ?? { item: 'SendFriendRequestError' };

export const friendRequestSentSnackbar = (i18n: I18n): SnackbarData => ({
  type: 'friend-request-sent',
  text: i18n.format(texts.sent),
  adornment: friendshipPicture,
});
