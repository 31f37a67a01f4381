import { defineTexts } from '#core/i18n/define-texts.ts';

/** Of more than one screen that shows photos. */
export const photoTexts = defineTexts({
  profilePicture: { id: 'profile.profile-picture', de: 'Profilbild', en: 'Profile picture' },
  addPhoto: { id: 'profile.edit.add-photo', de: 'Foto hinzufügen', en: 'Add photo' },
});
