/*
 * Holds the German and English title of the app overview.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

export const globalAppsTexts = defineTexts({
  overview: { id: 'global-apps', de: 'Global Apps', en: 'Global Apps' },
});
