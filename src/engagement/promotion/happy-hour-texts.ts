/*
 * Holds the German and English texts of the happy hour, with a placeholder for the highest bonus.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

export const happyHourTexts = defineTexts({
  endsIn: { id: 'happyhourbanner.endsin', de: ' - NOCH ', en: ' - ENDS IN ' },
  bonus: {
    id: 'happyhourbanner.bonus',
    de: ' - bis {maxBonusPercentage}% Bonus',
    en: ' - up to {maxBonusPercentage}% more',
  },
});
