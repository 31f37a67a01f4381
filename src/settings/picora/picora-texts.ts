/*
 * Provides the German and English caption and explanation for the Picora setting; both describe
 * what happens when Picora is turned off, although the ids contain enabled.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

export const picoraTexts = defineTexts({
  caption: { id: 'settings.picora.enabled.caption', de: 'Picora deaktivieren', en: 'Disable Picora' },
  info: {
    id: 'settings.picora.enabled.info',
    de: 'Deine Fotos werden anderen Mitgliedern nicht mehr angezeigt',
    en: 'Your photos will no longer be displayed to other members',
  },
});
