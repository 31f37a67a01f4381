import { defineTexts } from '#core/i18n/define-texts.ts';

/** Texts that several screens with photos share. */
export const photoTexts = defineTexts({
  profilePicture: { id: 'profile.profile-picture', de: 'Profilbild', en: 'Profile picture' },
  addPhoto: { id: 'profile.edit.add-photo', de: 'Foto hinzufügen', en: 'Add photo' },
});
