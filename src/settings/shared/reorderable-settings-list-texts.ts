/*
 * Holds the German and English label for moving the entry `{title}`.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

export const reorderableSettingsListTexts = defineTexts({
  handle: { id: 'settings.reorderableList.handle', de: '{title} verschieben', en: 'Move {title}' },
});
