/*
 * Collects the German and English texts for the settings overview: the titles of its groups and
 * the captions of individual rows. Components import the table and choose an entry by key.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

/**
 * Keys and ids are independent, and not all ids share the settings prefix: imprint has the id
 * LEGAL and privacyPolicy has PRIVACY_POLICY. Renaming a key therefore leaves its id as it is.
 * Entries with Group in their key are headings, not rows.
 */
export const overviewTexts = defineTexts({
  imprint: { id: 'LEGAL', de: 'Impressum', en: 'Legal Notice' },
  privacyPolicy: { id: 'PRIVACY_POLICY', de: 'Datenschutz', en: 'Data Privacy' },
  ads: { id: 'settings.ads.title', de: 'Werbung', en: 'Ads' },
  changelog: { id: 'settings.changelog.title', de: 'Changelog', en: 'Changelog' },
  channel: { id: 'settings.channel.title', de: 'Chat', en: 'Chat' },
  channelList: { id: 'settings.channelList.title', de: 'Channels', en: 'Channels' },
  contactList: { id: 'settings.contactList.title', de: 'Kontakte', en: 'Contact list' },
  feedback: { id: 'settings.feedback.title', de: 'Feedback', en: 'Feedback' },
  generalGroup: { id: 'settings.group.general', de: 'Allgemein', en: 'General' },
  legalGroup: { id: 'settings.group.legal', de: 'Rechtliches', en: 'Legal' },
  miscGroup: { id: 'settings.group.misc', de: 'Sonstiges', en: 'Miscellaneous' },
  sectionsGroup: { id: 'settings.group.sections', de: 'Bereiche', en: 'Sections' },
  supportGroup: { id: 'settings.group.support', de: 'Support', en: 'Support' },
  help: { id: 'settings.help.title', de: 'Hilfe', en: 'Help' },
  murvelAccess: { id: 'settings.murvelAccess.title', de: 'Murvelzugriff', en: 'Murvelaccess' },
  termsAndConditions: { id: 'settings.termsAndConditions.title', de: 'AGB', en: 'Terms and Conditions' },
});
