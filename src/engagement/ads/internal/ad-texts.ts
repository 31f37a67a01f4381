/*
 * Holds the German and English wording for labelling and removing an ad.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

export const adTexts = defineTexts({
  label: { id: 'AD_ZONE_LABEL', de: 'Anzeige', en: 'Ad' },
  remove: { id: 'payment.remove_ad', de: 'Werbung entfernen', en: 'Remove ad' },
});
