/*
 * Holds the German and English texts of the balance display. The keys POINT_LOSS and LEVEL_LOSS
 * equal those of loyaltyWarningColors, so a LoyaltyWarning can look up both its text and its
 * colour.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

export const murvelDisplayTexts = defineTexts({
  buy: { id: 'murveldisplay.buy', de: '{amount} Murvel. Mehr kaufen', en: '{amount} Murvel. Buy more' },
  happyHour: { id: 'murveldisplay.happyhour.name', de: 'HAPPY HOUR', en: 'HAPPY HOUR' },
  remaining: { id: 'murveldisplay.happyhour.remaining', de: 'NOCH {timer}', en: '{timer} LEFT' },
  POINT_LOSS: {
    id: 'murvelsdisplay.loyalty.pointLossWarning',
    de: 'VERLUST VON TREUESPUNKTEN DROHT',
    en: 'POINTS IN DANGER',
  },
  LEVEL_LOSS: {
    id: 'murvelsdisplay.loyalty.levelLossWarning',
    de: 'VERLUST VON TREUESTUFE DROHT',
    en: 'LEVEL IN DANGER',
  },
});
