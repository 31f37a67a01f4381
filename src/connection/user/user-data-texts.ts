import { declareMessage } from '#core/i18n/message-descriptor.ts';
import { createFormatProvider } from '#core/i18n/message-format-provider.ts';

export const userDataTexts = createFormatProvider({
  de: {
    SNACKBAR_BLOCK_PROTECTED_USER_TEXT: 'Du kannst diesen Nutzer nicht blockieren.',
    SNACKBAR_IGNORE_PROTECTED_USER_TEXT: 'Du kannst diesen Nutzer nicht ignorieren.',
    'murvelsplus.banner.bonus.days':
      'Dein kostenloses {badge} Abo läuft noch {bonusDays, plural, one {# Tag} other {# Tage}}!',
    'murvelsplus.banner.bonus.hours': 'Dein kostenloses {badge} Abo läuft noch {bonusHours}h!',
    'murvelsplus.banner': 'Mehr Vorteile mit {badge} genießen',
  },
  en: {
    SNACKBAR_BLOCK_PROTECTED_USER_TEXT: "You can't block this user",
    SNACKBAR_IGNORE_PROTECTED_USER_TEXT: "You can't ignore this user",
    'murvelsplus.banner.bonus.days':
      'Your free {badge} subscription is still valid for {bonusDays, plural, one {# day} other {# days}}!',
    'murvelsplus.banner.bonus.hours': 'Your free {badge} subscription is still valid for {bonusHours}h!',
    'murvelsplus.banner': 'Enjoy more benefits with {badge}',
  },
});

export const blockRefusedText = declareMessage({ id: 'SNACKBAR_BLOCK_PROTECTED_USER_TEXT' });
export const ignoreRefusedText = declareMessage({ id: 'SNACKBAR_IGNORE_PROTECTED_USER_TEXT' });
