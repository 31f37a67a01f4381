import { defineTexts } from '#core/i18n/define-texts.ts';

export const globalAppsTexts = defineTexts({
  overview: { id: 'global-apps', de: 'Global Apps', en: 'Global Apps' },
  userContent: { id: 'global-apps.user-content', de: 'Nutzergenerierter Inhalt', en: 'User generated content' },
});
