import { defineTexts } from './define-texts.ts';

/** Titles of screens that are also shown inside views of other features. */
export const screenTitles = defineTexts({
  settingsTitle: { id: 'settings.title', de: 'Einstellungen', en: 'Settings' },
  accountSettingsTitle: {
    id: 'settings.accountSettings.title',
    de: 'Account & Sicherheit',
    en: 'Account & Security',
  },
  privacySettingsTitle: { id: 'settings.privacySettings.title', de: 'Privatsphäre', en: 'Privacy' },
  contactFilterSettingsTitle: { id: 'settings.contactFilterSettings.title', de: 'Kontaktfilter', en: 'Contact filter' },
  contactListSettingsTitle: { id: 'settings.contactListSettings.title', de: 'Kontakte', en: 'Contacts' },
  channelListSettingsTitle: { id: 'settings.channelListSettings.title', de: 'Channels', en: 'Channels' },
  messengerSettingsTitle: { id: 'settings.messengerSettings.title', de: 'Messenger', en: 'Messenger' },
  displaySettingsTitle: { id: 'settings.displaySettings.title', de: 'Darstellung', en: 'Display' },
  soundSettingsTitle: { id: 'settings.soundSettings.title', de: 'Sounds', en: 'Sounds' },
  subscriptionsSettingsTitle: { id: 'settings.subscriptions.title', de: 'Abonnements', en: 'Subscriptions' },
  mentorSystemSettingsTitle: { id: 'settings.mentorSystemSettings.title', de: 'Mentorsystem', en: 'Mentor system' },
  macroBoxSettingsTitle: { id: 'settings.macroBoxSettings.title', de: 'Aktionen anpassen', en: 'Customize actions' },
  creditsTitle: { id: 'CREDITS', de: 'Credits', en: 'Credits' },
  mentorSystemAboutTitle: {
    id: 'mentorsystem.about.title',
    de: 'Über das Mentorsystem',
    en: 'About the mentor system',
  },
  mentorSystemRewardsTitle: {
    id: 'mentorsystem.rewards.title',
    de: 'Mentorsystem Belohnungen',
    en: 'Mentor system rewards',
  },
  profileVisitorsTitle: { id: 'profileVisitors.titlebar.title', de: 'Besucher', en: 'Visitors' },
});
