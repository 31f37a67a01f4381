import { defineTexts } from './define-texts.ts';

/** Texts that are needed before any feature is loaded, or that several features share. */
export const coreTexts = defineTexts({
  cancelDeletion: { id: 'confirm-delete-dialog.cancel', de: 'Abbrechen', en: 'Cancel' },
  confirmDeletion: { id: 'confirm-delete-dialog.confirm', de: 'Ja, löschen', en: 'Yes, delete' },
  disconnected: {
    id: 'DISCONNECTED_BANNER',
    de: 'Verbindung verloren - neue Verbindung wird aufgebaut',
    en: 'Connection lost - reconnecting...',
  },
  notEnoughMurvel: {
    id: 'do-murvel.not-enough-murvel.text',
    de: 'Du hast nicht genug Murvel',
    en: "You don't have enough Murvel",
  },
  getMurvelInShop: {
    id: 'do-murvel.not-enough-murvel.subtext',
    de: 'Hole dir jetzt Murvel im Shop',
    en: 'Get Murvel in the shop now',
  },
  installApp: { id: 'INSTALL_APP', de: 'App installieren', en: 'Install App' },
  channels: { id: 'NAVBAR_ITEM_CHANNELS', de: 'Channels', en: 'Channels' },
  chat: { id: 'NAVBAR_ITEM_CHAT', de: 'Chat', en: 'Chat' },
  activeChannel: { id: 'NAVBAR_ITEM_CHAT_ACTIVE_CHANNEL', de: '(aktiver Channel)', en: '(active Channel)' },
  contacts: { id: 'NAVBAR_ITEM_CONTACTLIST', de: 'Kontakte', en: 'Contacts' },
  messages: { id: 'NAVBAR_ITEM_MESSAGES', de: 'Messenger', en: 'Messenger' },
  profileVisitors: { id: 'NAVBAR_ITEM_PROFILE_VISITORS', de: 'Besucher', en: 'Visitors' },
  settings: { id: 'SETTINGS', de: 'Einstellungen', en: 'Settings' },
});
