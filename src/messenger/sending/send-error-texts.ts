/*
 * Holds the German and English texts for the results of sending and forwarding messages. The first
 * group explains refused messages and is read by `mapSendMessageError`, which picks a text and a
 * subtext for an error type; `SendFailures` then formats them for the snackbar. The second group
 * reports how many people a forwarded message has reached. Names in braces are placeholders that
 * are filled in when a text is formatted, so they must match the names of the values passed by the
 * caller.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

/**
 * Main texts and subtexts are separate entries, because some main texts are shared:
 * `picturesNotYet` and `picturesNot` each serve two image errors with different subtexts.
 * `{nickname}` belongs in subtexts only, since `SendFailures` passes no values for the main text.
 * It becomes an empty string if the conversation or its partner isn't known. The button text is
 * used for the missing profile picture, where a press opens the member's own profile.
 */
export const sendErrorTexts = defineTexts({
  postboxIsFull: {
    id: 'SNACKBAR_SEND_MESSAGE_POSTBOX_IS_FULL_TEXT',
    de: 'Das Postfach dieses Mitglieds ist leider voll.',
    en: 'Unfortunately the post box of this user is full.',
  },
  postboxIsFullSubtext: {
    id: 'SNACKBAR_SEND_MESSAGE_POSTBOX_IS_FULL_SUBTEXT',
    de: 'Deine Nachricht kann gerade nicht gesendet werden.',
    en: "Your message can't be sent at the moment.",
  },
  isModerator: {
    id: 'SNACKBAR_SEND_MESSAGE_IS_MODERATOR_TEXT',
    de: 'Dieses Mitglied moderiert gerade einen Channel.',
    en: 'This user is currently moderator in a channel.',
  },
  isModeratorSubtext: {
    id: 'SNACKBAR_SEND_MESSAGE_IS_MODERATOR_SUBTEXT',
    de: 'Deshalb kannst du ihm im Moment keine Nachrichten senden.',
    en: "Therefore you can't send messages to him at the moment.",
  },
  contactFilter: {
    id: 'SNACKBAR_SEND_MESSAGE_CONTACT_FILTER_TEXT',
    de: 'Der Kontaktfilter des Mitglieds lässt deine Nachricht nicht durch.',
    en: "The receiver's contact filter is blocking your message.",
  },
  contactFilterSubtext: {
    id: 'SNACKBAR_SEND_MESSAGE_CONTACT_FILTER_SUBTEXT',
    de: 'Du kannst diesem Mitglied keine Nachrichten senden.',
    en: "You can't send messages to this user.",
  },
  noProfilePicture: {
    id: 'SNACKBAR_SEND_MESSAGE_FILTERED_BY_NO_PROFILE_PIC_TEXT',
    de: 'Deine Nachricht wurde nicht zugestellt.',
    en: 'Your message has been blocked.',
  },
  noProfilePictureSubtext: {
    id: 'SNACKBAR_SEND_MESSAGE_FILTERED_BY_NO_PROFILE_PIC_SUBTEXT',
    de: 'Lade ein Profilbild hoch, um diesem Mitglied zu schreiben.',
    en: 'Upload a profile picture to send a message to this user.',
  },
  noProfilePictureButton: {
    id: 'SNACKBAR_SEND_MESSAGE_FILTERED_BY_NO_PROFILE_PIC_BUTTON',
    de: 'Hochladen',
    en: 'Upload',
  },
  tooManyMessages: {
    id: 'SNACKBAR_SEND_MESSAGE_TOO_MANY_MESSAGES_WITHOUT_PONG_TEXT',
    de: 'Du sendest zu viele Nachrichten.',
    en: 'You are sending too many messages.',
  },
  tooManyMessagesSubtext: {
    id: 'SNACKBAR_SEND_MESSAGE_TOO_MANY_MESSAGES_WITHOUT_PONG_SUBTEXT',
    de: 'Warte bitte erst auf eine Antwort.',
    en: 'Please wait for a response first.',
  },
  picturesNotYet: {
    id: 'SNACKBAR_SNAP_ERROR_BLOCKED_TITLE_NOT_YET',
    de: 'Bilder senden ist noch nicht möglich.',
    en: 'Sending pictures not yet possible.',
  },
  picturesNot: {
    id: 'SNACKBAR_SNAP_ERROR_BLOCKED_TITLE_NOT',
    de: 'Bilder senden ist nicht möglich.',
    en: 'Sending pictures not possible.',
  },
  picturesPingPong: {
    id: 'SNACKBAR_SNAP_ERROR_BLOCKED_PING_PONG_DEPTH',
    de: 'Bitte unterhalte dich noch eine Weile mit dem Mitglied bevor du Bilder schickst.',
    en: 'You should talk some more with {nickname} to be able to send them snaps.',
  },
  picturesNotAllowed: {
    id: 'SNACKBAR_SNAP_ERROR_NOT_ALLOWED',
    de: '{nickname} muss dem Empfang von weiteren Bildern zunächst zustimmen.',
    en: '{nickname} has to give their consent to receiving pictures from you.',
  },
  picturesBlocked: {
    id: 'SNACKBAR_SNAP_ERROR_BLOCKED',
    de: 'Du darfst keine Augenblicke senden. Bitte wende dich an den Support.',
    en: "You're not allowed to send snaps. Please contact the support.",
  },
  picturesUnavailable: {
    id: 'SNACKBAR_SNAP_ERROR_NOT_SERVER_UNAVAILABLE',
    de: 'Wir können das Bild gerade nicht senden. Versuche es bitte später noch einmal.',
    en: 'We have problems sending the picture. Please try again later.',
  },
});

/**
 * `successOne` has no placeholders, while `successMany` needs both `successCount` and
 * `totalCount`. With 3 and 5, the English text ends in "3 / 5 people", so it can also tell that
 * some people weren't reached.
 */
export const forwardTexts = defineTexts({
  success: {
    id: 'SNACKBAR_FORWARD_MESSAGE_SUCCESS_TEXT',
    de: 'Die Nachricht wurde weitergeleitet.',
    en: 'The message has been forwarded.',
  },
  successOne: {
    id: 'SNACKBAR_FORWARD_MESSAGE_ONE_SUCCESS_SUBTEXT',
    de: 'Du hast die Nachricht an eine Person geschickt.',
    en: "You've sent the message to one person.",
  },
  successMany: {
    id: 'SNACKBAR_FORWARD_MESSAGE_MANY_SUCCESS_SUBTEXT',
    de: 'Die Nachricht wurde an {successCount} / {totalCount} Personen geschickt.',
    en: 'The message has been sent to {successCount} / {totalCount} people.',
  },
});
