import { createFormatProvider } from '#core/i18n/message-format-provider.ts';

export const murvelDisplayTexts = createFormatProvider({
  de: {
    'murveldisplay.happyhour.name': 'HAPPY HOUR',
    'murveldisplay.happyhour.remaining': 'NOCH {timer}',
    'murvelsdisplay.loyalty.pointLossWarning': 'VERLUST VON TREUESPUNKTEN DROHT',
    'murvelsdisplay.loyalty.levelLossWarning': 'VERLUST VON TREUESTUFE DROHT',
  },
  en: {
    'murveldisplay.happyhour.name': 'HAPPY HOUR',
    'murveldisplay.happyhour.remaining': '{timer} LEFT',
    'murvelsdisplay.loyalty.pointLossWarning': 'POINTS IN DANGER',
    'murvelsdisplay.loyalty.levelLossWarning': 'LEVEL IN DANGER',
  },
});
