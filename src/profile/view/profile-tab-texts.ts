import { defineTexts } from '#core/i18n/define-texts.ts';

export const profileTabTexts = defineTexts({
  details: { id: 'TAB_PROFILE_DETAILS', de: 'Details', en: 'Details' },
  photos: { id: 'TAB_PROFILE_PHOTOS', de: 'Fotos', en: 'Photos' },
  friends: { id: 'TAB_PROFILE_FRIENDS', de: 'Freunde', en: 'Friends' },
  admin: { id: 'TAB_PROFILE_ADMIN_INFO', de: 'Admin', en: 'Admin' },
});
