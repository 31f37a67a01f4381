import { defineTexts } from '#core/i18n/define-texts.ts';

/** Labels for screen readers. */
export const appDrawerTexts = defineTexts({
  enlarge: { id: 'apps.drawer.enlarge', de: 'App vergrößern', en: 'Enlarge the app' },
  shrink: { id: 'apps.drawer.shrink', de: 'App verkleinern', en: 'Shrink the app' },
  previous: { id: 'apps.drawer.previous', de: 'Vorherige App', en: 'Previous app' },
  next: { id: 'apps.drawer.next', de: 'Nächste App', en: 'Next app' },
});
