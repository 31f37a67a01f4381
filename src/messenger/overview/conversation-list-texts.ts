import { defineTexts } from '#core/i18n/define-texts.ts';

/** The titles of the lists, also used for the links to them. */
export const conversationListTexts = defineTexts({
  newMessage: { id: 'NEW_MESSAGE', de: 'Neue Nachricht', en: 'New message' },
  starred: { id: 'STARRED_MESSAGES', de: 'Markierte Nachrichten', en: 'Starred messages' },
  archive: { id: 'MESSENGER_ARCHIVE_TITLE', de: 'Archivierte Gespräche', en: 'Archived conversations' },
});
