/*
 * Holds the German and English texts for the switch of the second factor, the box that explains it
 * and the list of its options. Components pass an entry to i18n.format instead of using the words
 * directly, so both languages of a text are edited here, side by side under one id.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

/**
 * The title is the start of a phrase that the labels of the checkboxes complete: "One-time SMS
 * confirmation for" is followed by "Change of password". New labels should therefore be noun
 * phrases in both languages. The text murvelTransfer is used twice, for its checkbox and as the
 * hidden label of the amount. The texts info and infoWithNumber differ in the request to verify a
 * number.
 */
export const tanTexts = defineTexts({
  security: { id: 'settings.accountSettings.securityGroup.title', de: 'Sicherheit', en: 'Security' },
  moreInfos: { id: 'settings.tanInfo.linkText', de: 'Mehr Infos', en: 'More infos' },
  info: {
    id: 'settings.tanInfo.text',
    de: 'Schütze deinen Account indem du deine  Handynummer verifizierst und bestimmte Aktionen über einen SMS-Code zusätzlich bestätigst.',
    en: 'Protect your account by verifying your mobile phone number and additionally confirming certain actions via an SMS code.',
  },
  infoWithNumber: {
    id: 'settings.tanInfo.text.hasNumber',
    de: 'Schütze deinen Account indem du bestimmte Aktionen über einen SMS-Code zusätzlich bestätigst.',
    en: 'Protect your account by confirming certain actions via an SMS code.',
  },
  infoTitle: { id: 'settings.tanInfo.title', de: 'DAS TAN-SYSTEM', en: 'THE TAN-SYSTEM' },
  activateTan: { id: 'settings.tanSettings.activateTan', de: 'TAN-System aktivieren', en: 'Activate TAN system' },
  emailChange: {
    id: 'settings.tanSettings.emailChange',
    de: 'Änderung der E-Mail-Adresse',
    en: 'Change of email address',
  },
  murvelTransfer: { id: 'settings.tanSettings.murvelTransfer', de: 'Transfer von Murvel', en: 'Transfer of Murvel' },
  mobileNumberChange: {
    id: 'settings.tanSettings.mobileNumberChange',
    de: 'Änderung der Handynummer',
    en: 'Change of mobile number',
  },
  nickSwitch: { id: 'settings.tanSettings.nickSwitch', de: 'Änderung des Nicknamens', en: 'Change of nickname' },
  passwordChange: { id: 'settings.tanSettings.passwordChange', de: 'Änderung des Passworts', en: 'Change of password' },
  smileyCodeActivation: {
    id: 'settings.tanSettings.smileyCodeActivation',
    de: 'Aktivieren von Smiley-Codes',
    en: 'Activation of smiley-codes',
  },
  smileyTrade: { id: 'settings.tanSettings.smileyTrade', de: 'Tauschen von Smileys', en: 'Trade of smileys' },
  title: { id: 'settings.tanSettings.title', de: 'Einmalige SMS-Bestätigung bei', en: 'One-time SMS confirmation for' },
});
