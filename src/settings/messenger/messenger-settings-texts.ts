/*
 * Holds the German and English wording for the messenger settings as one table of message
 * descriptors. Group titles, switch captions and the smaller explanatory lines sit side by side. A
 * component picks an entry by its key and formats it through the i18n service, or passes the
 * descriptor on so that the receiver can format it.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

/**
 * The key is what code refers to, while the id is an independent string, so the two can differ:
 * inAppNotification has an id ending in notifications.messenger.caption. An id ending in
 * additionalInfo belongs to the line shown with a switch, and the matching caption id to the
 * switch itself. When wording changes, de and en have to be changed together, or the two languages
 * will describe different behaviour.
 */
export const messengerSettingsTexts = defineTexts({
  birthday: { id: 'settings.messengerSettings.birthday', de: 'Geburtstage', en: 'Birthdays' },
  friends: { id: 'settings.messengerSettings.friends', de: 'Freunde', en: 'Friends' },
  newpicture: { id: 'settings.messengerSettings.newpicture', de: 'Neues Foto', en: 'New picture' },
  newstatus: { id: 'settings.messengerSettings.newstatus', de: 'Neuer Community-Status', en: 'New community status' },
  nickChange: { id: 'settings.messengerSettings.nickChange', de: 'Nickänderung', en: 'Nickname changed' },
  profilechange: { id: 'settings.messengerSettings.profilechange', de: 'Profiländerung', en: 'Profile changed' },
  events: {
    id: 'settings.messengerSettings.settingsGroup.events',
    de: 'Event-Benachrichtigungen',
    en: 'Event notifications',
  },
  images: {
    id: 'settings.messengerSettings.settingsGroup.images',
    de: 'Empfangen von Bildern',
    en: 'Receiving images',
  },
  imageWarningInfo: {
    id: 'settings.messengerSettings.settingsGroup.images.warning.additionalInfo',
    de: 'Bilder mit Verdacht auf Erotik oder Gewalt werden nicht sofort angezeigt',
    en: 'Images suspected of being erotic or violent are not immediately displayed',
  },
  imageWarning: {
    id: 'settings.messengerSettings.settingsGroup.images.warning.caption',
    de: 'Warnung vor kritischen Inhalten',
    en: 'Critical content warning',
  },
  notifications: {
    id: 'settings.messengerSettings.settingsGroup.notifications',
    de: 'In-App Benachrichtigungen',
    en: 'In-app notifications',
  },
  inAppNotificationInfo: {
    id: 'settings.messengerSettings.settingsGroup.notifications.messenger.additionalInfo',
    de: 'Benachrichtigungen bei neuen Nachrichten im Messenger',
    en: 'Notifications for new messages in Messenger',
  },
  inAppNotification: {
    id: 'settings.messengerSettings.settingsGroup.notifications.messenger.caption',
    de: 'Messenger',
    en: 'Messenger',
  },
  teamjoin: { id: 'settings.messengerSettings.teamjoin', de: 'Teambeitritt', en: 'Team joined' },
  watchlist: { id: 'settings.messengerSettings.watchlist', de: 'Merkliste', en: 'Watchlist' },
});
