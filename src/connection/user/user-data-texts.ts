import { defineTexts } from '#core/i18n/define-texts.ts';

export const userDataTexts = defineTexts({
  blockRefused: {
    id: 'SNACKBAR_BLOCK_PROTECTED_USER_TEXT',
    de: 'Du kannst diesen Nutzer nicht blockieren.',
    en: "You can't block this user",
  },
  ignoreRefused: {
    id: 'SNACKBAR_IGNORE_PROTECTED_USER_TEXT',
    de: 'Du kannst diesen Nutzer nicht ignorieren.',
    en: "You can't ignore this user",
  },
  // The banner of the premium membership.
  premiumDaysLeft: {
    id: 'murvelsplus.banner.bonus.days',
    de: 'Dein kostenloses {badge} Abo läuft noch {bonusDays, plural, one {# Tag} other {# Tage}}!',
    en: 'Your free {badge} subscription is still valid for {bonusDays, plural, one {# day} other {# days}}!',
  },
  premiumHoursLeft: {
    id: 'murvelsplus.banner.bonus.hours',
    de: 'Dein kostenloses {badge} Abo läuft noch {bonusHours}h!',
    en: 'Your free {badge} subscription is still valid for {bonusHours}h!',
  },
  premiumInvitation: {
    id: 'murvelsplus.banner',
    de: 'Mehr Vorteile mit {badge} genießen',
    en: 'Enjoy more benefits with {badge}',
  },
});
