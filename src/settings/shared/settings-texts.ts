/*
 * Defines texts shared by settings components, such as the dropdown's placeholder and the message
 * for a failed save, each in German and English.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

export const settingsTexts = defineTexts({
  channelSettingsTitle: { id: 'settings.channelSettings.title', de: 'Chat', en: 'Chat' },
  chooseOption: {
    id: 'settings.contactFilterSettings.contactFilterGroup.gender.placeholder',
    de: 'Wähle eine Option',
    en: 'Choose an option',
  },
  couldNotSave: {
    id: 'settings.error-saving-settings',
    de: 'Deine Einstellungen konnten nicht gespeichert werden.',
    en: 'Your settings could not be saved.',
  },
});
