/*
 * Declares the titles of the settings' screens as messages, each with an id and an English
 * default. The ids are also the keys of titleTexts, which has the German and English words, so an
 * id has to be changed in both places.
 */
import { declareMessage } from '#core/i18n/message-descriptor.ts';

/** What the settings' screens are called, also where other features show them. */
export const settingsTitle = declareMessage({ id: 'settings.title', defaultFormat: 'Settings' });
export const accountSettingsTitle = declareMessage({
  id: 'settings.accountSettings.title',
  defaultFormat: 'Account & Security',
});
export const privacySettingsTitle = declareMessage({ id: 'settings.privacySettings.title', defaultFormat: 'Privacy' });
export const contactFilterSettingsTitle = declareMessage({
  id: 'settings.contactFilterSettings.title',
  defaultFormat: 'Contact filter',
});
export const contactListSettingsTitle = declareMessage({
  id: 'settings.contactListSettings.title',
  defaultFormat: 'Contacts',
});
/**
 * Differs from the id of the next title only by the word List; the two belong to separate entries.
 */
export const channelListSettingsTitle = declareMessage({
  id: 'settings.channelListSettings.title',
  defaultFormat: 'Channel list',
});
export const channelSettingsTitle = declareMessage({ id: 'settings.channelSettings.title', defaultFormat: 'Channel' });
export const messengerSettingsTitle = declareMessage({
  id: 'settings.messengerSettings.title',
  defaultFormat: 'Messenger',
});
export const displaySettingsTitle = declareMessage({
  id: 'settings.displaySettings.title',
  defaultFormat: 'Display Settings',
});
export const soundSettingsTitle = declareMessage({ id: 'settings.soundSettings.title', defaultFormat: 'Sounds' });
/**
 * The id has no Settings after subscriptions, unlike the name of the constant, so it can't be
 * derived from the name.
 */
export const subscriptionsSettingsTitle = declareMessage({
  id: 'settings.subscriptions.title',
  defaultFormat: 'Subscriptions',
});
export const mentorSystemSettingsTitle = declareMessage({
  id: 'settings.mentorSystemSettings.title',
  defaultFormat: 'Mentor system',
});
export const macroBoxSettingsTitle = declareMessage({
  id: 'settings.macroBoxSettings.title',
  defaultFormat: 'Customize actions',
});
/**
 * The only id without the settings prefix. Its text is the same in German and English.
 */
export const creditsTitle = declareMessage({ id: 'CREDITS', defaultFormat: 'Credits' });
