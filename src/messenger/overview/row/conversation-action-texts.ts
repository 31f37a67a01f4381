import { defineTexts } from '#core/i18n/define-texts.ts';

/** What can be done with a conversation, in its own menu and in those of the lists. */
export const conversationActionTexts = defineTexts({
  markRead: { id: 'MARK_CONVERSATION_READ', de: 'Als gelesen markieren', en: 'Mark as read' },
  markUnread: { id: 'MARK_CONVERSATION_UNREAD', de: 'Als ungelesen markieren', en: 'Mark as unread' },
  archive: { id: 'ARCHIVE_CHAT', de: 'Gespräch archivieren', en: 'Archive conversation' },
  delete: { id: 'DELETE_CHAT', de: 'Gespräch entfernen', en: 'Delete conversation' },
  restore: { id: 'RESTORE_CHAT', de: 'Gespräch wiederherstellen', en: 'Restore conversation' },
});
