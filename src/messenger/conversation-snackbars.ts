/*
 * Builds the data of the snackbars that confirm that a conversation was archived, removed or
 * restored. The exports are functions that take the i18n service and return the finished data.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import type { SnackbarData } from '#ui/feedback/snackbar-service.ts';
import successPicture from '#ui/pictures/success.svg';

const texts = defineTexts({
  archived: {
    id: 'SNACKBAR_ARCHIVE_CONVERSATION_TEXT',
    de: 'Das Gespräch wurde archiviert.',
    en: 'The conversation has been moved to your archive.',
  },
  deleted: {
    id: 'SNACKBAR_DELETE_CONVERSATION_TEXT',
    de: 'Das Gespräch wurde entfernt.',
    en: 'The conversation has been removed.',
  },
  restored: {
    id: 'SNACKBAR_RESTORE_CONVERSATION_TEXT',
    de: 'Das Gespräch wurde wiederhergestellt.',
    en: 'The conversation has been restored.',
  },
});

/**
 * Takes its arguments in two steps: type and text are fixed when the module loads, and the caller
 * supplies `i18n` later. `text` is a function, so the message is formatted when it's called and
 * not when the data is created.
 */
const success = (type: string, text: MessageDescriptor) => (i18n: I18n) =>
  ({ type, text: () => i18n.format(text), adornment: successPicture }) satisfies SnackbarData;

export const archiveConversationSnackbar = success('archiveConversation', texts.archived);
export const deleteConversationSnackbar = success('deleteConversation', texts.deleted);
export const restoreConversationSnackbar = success('restoreConversation', texts.restored);
