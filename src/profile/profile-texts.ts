/*
 * Declares the German and English title bar texts for two profile screens.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

export const profileTexts = defineTexts({
  profile: { id: 'profile.titlebar', de: 'Profil', en: 'Profile' },
  photo: { id: 'album-details.titlebar', de: 'Foto', en: 'Photo' },
});
