/*
 * Holds the German and English texts of the sound settings. `title` heads the first group and
 * `global` labels the switch that shows or hides the others. The remaining entries come in pairs,
 * a caption and a subtitle, which become the two texts of one row.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

/**
 * The id of a subtitle is the id of its caption with `.subtitle` added, as with `newMessage` and
 * `newMessageSubtitle`. A new sound needs both texts here and an entry in the `sounds` list of the
 * settings component.
 */
export const soundTexts = defineTexts({
  engagementSystemApp: { id: 'settings.soundsSettings.settingsGroup.engagementSystemApp', de: 'Quests', en: 'Quests' },
  engagementSystemAppSubtitle: {
    id: 'settings.soundsSettings.settingsGroup.engagementSystemApp.subtitle',
    de: 'Töne beim abschließen von Quests',
    en: 'Sounds for quests',
  },
  friendRequestAccepted: {
    id: 'settings.soundsSettings.settingsGroup.friendRequestAccepted',
    de: 'Freundschaftsannahme',
    en: 'Friendship request accepted',
  },
  friendRequestAcceptedSubtitle: {
    id: 'settings.soundsSettings.settingsGroup.friendRequestAccepted.subtitle',
    de: 'Töne wenn eine Freundschaft angenommen wird',
    en: 'Sounds when a friendship is accepted',
  },
  global: { id: 'settings.soundsSettings.settingsGroup.global', de: 'Alle Töne', en: 'All sounds' },
  newMessage: { id: 'settings.soundsSettings.settingsGroup.newMessage', de: 'Neue Nachrichten', en: 'New Messages' },
  newMessageSubtitle: {
    id: 'settings.soundsSettings.settingsGroup.newMessage.subtitle',
    de: 'Töne bei neuen Nachrichten im Messenger',
    en: 'Sounds for new messages in Messenger',
  },
  title: { id: 'settings.soundsSettings.settingsGroup.title', de: 'Sounds', en: 'Sounds' },
  vipApp: { id: 'settings.soundsSettings.settingsGroup.vipApp', de: 'VIP', en: 'VIP' },
  vipAppSubtitle: {
    id: 'settings.soundsSettings.settingsGroup.vipApp.subtitle',
    de: 'Töne im VIP-Rad',
    en: 'Sounds for VIP',
  },
});
