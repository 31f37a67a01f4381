/*
 * Provides the German and English texts of the panel that explains why a conversation can't go on.
 * The panel looks them up by its kind for the explanation and by button name for the labels, so
 * both sets of keys share one object and must match those names exactly. The text for a blocked
 * member is used twice, in the panel and in the notice after blocking. The name placeholder gets
 * the partner's nick. The gender, needed in a single German text, is passed in lower case to match
 * the branches of the select, which has another branch for other values.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

/**
 * The same text is listed under three keys below, because each undo button looks up its label by
 * its own name.
 */
const undo = { id: 'UNIGNORE_BUTTON', de: 'Rückgängig machen', en: 'Undo' };

/** Texts by the kind of panel and by button. */
export const ignorePanelTexts = defineTexts({
  ignore: {
    id: 'IGNORE_SENDER_MESSAGE',
    de: 'Weitere Nachrichten von {name} werden ignoriert.',
    en: 'Further messages from {name} will be ignored.',
  },
  privateIgnore: {
    id: 'PRIVATE_IGNORE_SENDER_MESSAGE',
    de: 'Wir haben {name} aus deinen Anfragen entfernt.',
    en: "We've removed {name} from your requests.",
  },
  block: { id: 'BLOCK_SENDER_MESSAGE', de: 'Du hast {name} blockiert.', en: "You've blocked {name}" },
  receiver: {
    id: 'IGNORE_RECEIVER_MESSAGE',
    de: 'Leider hat {name} das Gespräch beendet. Lass dich davon nicht entmutigen und versuche einfach ein anderes Mitglied zu kontaktieren :)',
    en: 'Unfortunately, {name} has ended the conversation. Don’t be discouraged and just try to contact another member :)',
  },
  contactFilter: {
    id: 'IGNORE_CONTACT_FILTER_MESSAGE',
    de: 'Es tut uns leid, aber aktuell ist es dir nicht möglich, {name} zu kontaktieren, da du nicht allen Kriterien {gender, select, male {seines} female {ihres} other {seines}} Kontaktfilters entsprichst.',
    en: 'We are sorry, but currently you are not able to contact {name} because you do not meet all the criteria of their contact filter.',
  },
  automaticComplaintWithButton: {
    id: 'automaticComplaint.withButton.message',
    de: 'Uns sind mögliche unangemessene Inhalte in diesem Gespräch aufgefallen. Melde es, wenn du dich unwohl gefühlt hast.',
    en: 'We noticed possible inappropriate content in this conversation. Submit a complaint if you felt uncomfortable',
  },
  automaticComplaintWithoutButton: {
    id: 'automaticComplaint.withoutButton.message',
    de: 'Uns sind mögliche unangemessene Inhalte in diesem Gespräch aufgefallen. Deshalb kann es nicht fortgesetzt werden.',
    en: 'We noticed possible inappropriate content in this conversation. Therefore this conversation can no longer be continued.',
  },
  unignore: undo,
  unprivateignore: undo,
  unblock: undo,
  blockForever: { id: 'BLOCK_BUTTON', de: 'Für immer blockieren', en: 'Block forever' },
  archive: { id: 'IGNORE_RECEIVER_ARCHIVE_BUTTON', de: 'Gespräch ausblenden', en: 'Archive conversation' },
  complain: { id: 'automaticComplaint.button', de: 'Meldung absetzen', en: 'Submit complaint' },
  complaintSent: {
    id: 'messenger.automaticComplaint.success',
    de: 'Deine Meldung wurde erfolgreich gesendet.',
    en: 'Your complaint has been sent successfully.',
  },
});
