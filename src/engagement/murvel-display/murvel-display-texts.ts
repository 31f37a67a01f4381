import { defineTexts } from '#core/i18n/define-texts.ts';

export const murvelDisplayTexts = defineTexts({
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
