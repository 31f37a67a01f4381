/*
 * Holds German and English labels for the tabs of the contact list and a title for the visible
 * contact types.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

/**
 * These are plain strings without placeholders, so formatting them needs no values.
 */
export const contactListTexts = defineTexts({
  friends: { id: 'settings.contactListSettings.tabs.friends', de: 'Freunde', en: 'Friends' },
  latest: { id: 'settings.contactListSettings.tabs.latest', de: 'Letzte Kontakte', en: 'Latest contacts' },
  mentee: { id: 'settings.contactListSettings.tabs.mentee', de: 'Mentorsystem', en: 'Mentor system' },
  picora: { id: 'settings.contactListSettings.tabs.picora', de: 'Picora', en: 'Picora' },
  watchlist: { id: 'settings.contactListSettings.tabs.watchlist', de: 'Merkliste', en: 'Watchlist' },
  visibleTitle: {
    id: 'settings.contactListSettings.visible.title',
    de: 'Angezeigte Kontaktarten',
    en: 'Visible contact types',
  },
});
