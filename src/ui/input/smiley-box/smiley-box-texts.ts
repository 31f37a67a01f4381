/*
 * Defines the German and English texts of the smiley box: its section headers and the label of the
 * explore button.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

export const smileyBoxTexts = defineTexts({
  recentlyUsed: { id: 'smileybox.section.recentlyUsed.header', de: 'ZULETZT BENUTZT', en: 'RECENTLY USED' },
  allUsable: { id: 'smileybox.section.allUsable.header', de: 'ALLE', en: 'ALL' },
  exploreMore: { id: 'smileybox.auction-button', de: 'Mehr Smileys entdecken', en: 'Explore more smileys' },
});
