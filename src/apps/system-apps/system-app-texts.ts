/*
 * Supplies the German and English texts of the quest app. Both languages define the same ids, so
 * that a text can be looked up by one id in either.
 */
import { createFormatProvider } from '#core/i18n/message-format-provider.ts';

/**
 * The number is printed first and then picks the noun: 1 gives "1 star", 5 gives "5 stars".
 */
export const systemAppTexts = createFormatProvider({
  de: {
    'engagement-system.title': 'Quests',
    'engagement-system.streaks.notification.title':
      'Du hast {bonusShopPoints} {bonusShopPoints, plural, one {Stern} other {Sterne}} erhalten.',
    'engagement-system.streaks.notification.subtitle': 'Viel Spaß und mach weiter so!',
  },
  en: {
    'engagement-system.title': 'Quests',
    'engagement-system.streaks.notification.title':
      'You earned {bonusShopPoints} {bonusShopPoints, plural, one {star} other {stars}}.',
    'engagement-system.streaks.notification.subtitle': 'Enjoy and keep going!',
  },
});
