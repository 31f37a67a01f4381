import { defineTexts } from '#core/i18n/define-texts.ts';

/** The actions for a conversation, used by its own menu and by the menus of the lists. */
export const conversationActionTexts = defineTexts({
  markRead: { id: 'MARK_CONVERSATION_READ', de: 'Als gelesen markieren', en: 'Mark as read' },
  markUnread: { id: 'MARK_CONVERSATION_UNREAD', de: 'Als ungelesen markieren', en: 'Mark as unread' },
  archive: { id: 'ARCHIVE_CHAT', de: 'Gespräch archivieren', en: 'Archive conversation' },
  delete: { id: 'DELETE_CHAT', de: 'Gespräch entfernen', en: 'Delete conversation' },
  restore: { id: 'RESTORE_CHAT', de: 'Gespräch wiederherstellen', en: 'Restore conversation' },
});
