import { createFormatProvider } from '#core/i18n/message-format-provider.ts';

export const happyHourTexts = createFormatProvider({
  de: {
    'happyhourbanner.endsin': ' - NOCH ',
    'happyhourbanner.bonus': ' - bis {maxBonusPercentage}% Bonus',
  },
  en: {
    'happyhourbanner.endsin': ' - ENDS IN ',
    'happyhourbanner.bonus': ' - up to {maxBonusPercentage}% more',
  },
});
