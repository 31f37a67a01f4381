/*
 * Holds the German and English title and call to action of the card that announces a newcomer.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

export const potentialMenteeTexts = defineTexts({
  title: {
    id: 'mentorsystem.potential-mentee-added.notification.title',
    de: 'Neuer Mentee gefunden!',
    en: 'New mentee found!',
  },
  action: {
    id: 'mentorsystem.potential-mentee-added.notification.action',
    de: 'Jetzt Nachricht schreiben!',
    en: 'Send message now!',
  },
});
