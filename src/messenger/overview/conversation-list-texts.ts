import { defineTexts } from '#core/i18n/define-texts.ts';

/** What leads to the lists, and their titles. */
export const conversationListTexts = defineTexts({
  newMessage: { id: 'NEW_MESSAGE', de: 'Neue Nachricht', en: 'New message' },
  starred: { id: 'STARRED_MESSAGES', de: 'Markierte Nachrichten', en: 'Starred messages' },
  archive: { id: 'MESSENGER_ARCHIVE_TITLE', de: 'Archivierte Gespräche', en: 'Archived conversations' },
});
