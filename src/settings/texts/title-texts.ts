import { createFormatProvider } from '#core/i18n/message-format-provider.ts';

/** There from the login on, since other features open settings under these titles. */
export const titleTexts = createFormatProvider({
  de: {
    'settings.title': 'Einstellungen',
    'settings.accountSettings.title': 'Account & Sicherheit',
    'settings.privacySettings.title': 'Privatsphäre',
    'settings.contactFilterSettings.title': 'Kontaktfilter',
    'settings.contactListSettings.title': 'Kontakte',
    'settings.channelListSettings.title': 'Channels',
    'settings.channelSettings.title': 'Chat',
    'settings.messengerSettings.title': 'Messenger',
    'settings.displaySettings.title': 'Darstellung',
    'settings.soundSettings.title': 'Sounds',
    'settings.subscriptions.title': 'Abonnements',
    'settings.mentorSystemSettings.title': 'Mentorsystem',
    'settings.macroBoxSettings.title': 'Aktionen anpassen',
    CREDITS: 'Credits',
  },
  en: {
    'settings.title': 'Settings',
    'settings.accountSettings.title': 'Account & Security',
    'settings.privacySettings.title': 'Privacy',
    'settings.contactFilterSettings.title': 'Contact filter',
    'settings.contactListSettings.title': 'Contacts',
    'settings.channelListSettings.title': 'Channels',
    'settings.channelSettings.title': 'Chat',
    'settings.messengerSettings.title': 'Messenger',
    'settings.displaySettings.title': 'Display',
    'settings.soundSettings.title': 'Sounds',
    'settings.subscriptions.title': 'Subscriptions',
    'settings.mentorSystemSettings.title': 'Mentor system',
    'settings.macroBoxSettings.title': 'Customize actions',
    CREDITS: 'Credits',
  },
});
