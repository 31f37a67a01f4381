/*
 * Turns the reason why a photo comment was refused into a message descriptor, which the caller
 * still has to format in the member's language. The reason itself is the key into one table of
 * texts, with a general entry for whatever the table lacks.
 */
import type { SendPhotoCommentErrorReason } from '#connection/schema.generated.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';

/**
 * Each key has to equal its reason exactly. SPAM finds the request to wait a bit, while a reason
 * without a key gives undefined and so falls back to UNKNOWN. That entry serves both as a reason
 * of its own and as the fallback, so it must stay.
 */
const texts = defineTexts<SendPhotoCommentErrorReason>({
  SPAM: {
    id: 'album.details.sendComment.error.spam',
    de: 'Bitte warte ein wenig, bevor du noch einen Kommentar schreibst.',
    en: 'Please wait a bit before creating a new comment.',
  },
  TEXT_FILTER: {
    id: 'album.details.sendComment.error.textFilter',
    de: 'Bitte achte auf deine Wortwahl!',
    en: 'Please mind your language!',
  },
  IGNORED: {
    id: 'album.details.sendComment.error.ignored',
    de: 'Das Mitglied möchte keine Kommentare von dir bekommen.',
    en: 'The member does not wish to receive comments from you.',
  },
  COMMENTS_DISABLED: {
    id: 'album.details.sendComment.error.commentsDisabled',
    de: 'Das Mitglied hat Kommentare deaktiviert.',
    en: 'The member has disabled comments.',
  },
  COMMENTS_ONLY_FOR_FAMILY: {
    id: 'album.details.sendComment.error.commentsOnlyForFamily',
    de: 'Du musst mindestens Familymitglied sein, um hier zu kommentieren.',
    en: 'You must be at least a family member to comment here.',
  },
  UNKNOWN: {
    id: 'album.details.sendComment.error.generic',
    de: 'Ups! Du kannst bei diesem Mitglied keinen Kommentar schreiben.',
    en: "Oooops! You can't leave a comment for this member.",
  },
});

/** Returns a general text for reasons that only a newer service knows. */
export const cantCommentErrorText = (reason: SendPhotoCommentErrorReason): MessageDescriptor =>
  texts[reason] ?? texts.UNKNOWN;
