import { defineTexts } from '#core/i18n/define-texts.ts';

/** {badge} is the brand label of the membership. */
export const bannerTexts = defineTexts({
  invitation: {
    id: 'murvelsplus.banner',
    de: 'Mehr Vorteile mit {badge} genießen',
    en: 'Enjoy more benefits with {badge}',
  },
  bonusDays: {
    id: 'murvelsplus.banner.bonus.days',
    de: 'Dein kostenloses {badge} Abo läuft noch {bonusDays, plural, one {# Tag} other {# Tage}}!',
    en: 'Your free {badge} subscription is still valid for {bonusDays, plural, one {# day} other {# days}}!',
  },
  bonusHours: {
    id: 'murvelsplus.banner.bonus.hours',
    de: 'Dein kostenloses {badge} Abo läuft noch {bonusHours}h!',
    en: 'Your free {badge} subscription is still valid for {bonusHours}h!',
  },
});
