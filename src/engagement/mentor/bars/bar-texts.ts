/*
 * Declares the labels of the mentor bars, each with a fixed id and a German and an English wording
 * for the components to format.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

export const barTexts = defineTexts({
  title: { id: 'mentorsystem.bar.title', de: 'Mentorstatus', en: 'Mentorstatus' },
  nextReward: { id: 'mentorsystem.bar.reward-title', de: 'Nächste Belohnung', en: 'Next reward' },
  conversationsStarted: {
    id: 'mentorsystem.mentor-status.conversations-started',
    de: 'Gespräche begonnen',
    en: 'conversations started',
  },
});
