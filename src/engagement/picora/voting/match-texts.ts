/*
 * Defines the German and English texts for announcing a match, each under a fixed message id, with
 * the title split into two parts and a label for each of two buttons.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

export const matchTexts = defineTexts({
  title1: { id: 'PICORA_MATCH_MODAL_TITLE1', de: 'Oh ja,', en: 'Oh yeah,' },
  title2: { id: 'PICORA_MATCH_MODAL_TITLE2', de: 'du hast ein Match!', en: 'you got a match!' },
  subtitle: {
    id: 'PICORA_MATCH_MODAL_SUBTITLE',
    de: 'Schreib deinem neuen Match gleich eine Nachricht, und lernt euch kennen!',
    en: 'Write a message to your new match now and get to know each other!',
  },
  message: { id: 'PICORA_MATCH_MODAL_PRIMARY_BUTTON', de: 'Schreiben', en: 'Message' },
  playOn: { id: 'PICORA_MATCH_MODAL_SECONDARY_BUTTON', de: 'Weiterspielen', en: 'Play on' },
});
