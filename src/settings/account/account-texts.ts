/*
 * Holds the German and English texts of the account settings, each under its own key. Components
 * hand an entry to i18n.format and get the string to show; useDeleteAccount keeps entries in its
 * table of refusals and formats one when the service declines. None of the texts has a
 * placeholder, so format gets the descriptor alone.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

/**
 * The key is what the code refers to, and the id is a separate string that needn't resemble it:
 * notPublic has an id ending in verifiedDataGroup.subtitle, and passwordChanged has
 * changePassword.success. Renaming a key therefore touches TypeScript, while the id can stay.
 * emailFallback and mobileFallback have the same wording but separate ids, so each can change
 * alone. A Text and Subtext pair forms one error message: genericText states the problem and
 * genericSubtext adds the advice. The subtext is optional: activePremiumSubscriptionText stands
 * without one.
 */
export const accountTexts = defineTexts({
  passwordChanged: {
    id: 'changePassword.success',
    de: 'Dein Passwort wurde erfolgreich geändert.',
    en: 'Your password has been changed.',
  },
  deleteAccount: { id: 'settings.accountSettings.deleteAccount', de: 'Account löschen', en: 'Delete account' },
  activePremiumSubscriptionText: {
    id: 'settings.accountSettings.deleteAccount.error.activePremiumSubscription.text',
    de: 'Du kannst deinen Account  nicht löschen, da du ein aktives Abo besitzt',
    en: 'You cannot delete your account because you have an active subscription',
  },
  deletionAlreadyRunningText: {
    id: 'settings.accountSettings.deleteAccount.error.deletionAlreadyRunning.text',
    de: 'Die Löschung ist bereits in Bearbeitung',
    en: 'The deletion is already in progress',
  },
  genericSubtext: {
    id: 'settings.accountSettings.deleteAccount.error.generic.subtext',
    de: 'Bitte wende dich an den Support.',
    en: 'Please contact support',
  },
  genericText: {
    id: 'settings.accountSettings.deleteAccount.error.generic.text',
    de: 'Du kannst deinen Account aktuell nicht löschen',
    en: 'You cannot currently delete your account',
  },
  specialStatusOrRightsSubtext: {
    id: 'settings.accountSettings.deleteAccount.error.specialStatusOrRights.subtext',
    de: 'Kontaktiere den Support, um deinen Account löschen zu lassen',
    en: 'Contact support to have your account deleted',
  },
  specialStatusOrRightsText: {
    id: 'settings.accountSettings.deleteAccount.error.specialStatusOrRights.text',
    de: 'Dein Account ist zu wertvoll',
    en: 'Your account is too valuable',
  },
  nickname: { id: 'settings.accountSettings.profileGroup.nickname', de: 'Nickname', en: 'Nickname' },
  password: { id: 'settings.accountSettings.profileGroup.password', de: 'Passwort ändern', en: 'Change password' },
  picture: {
    id: 'settings.accountSettings.profileGroup.picture',
    de: 'Profilbild ändern',
    en: 'Change profile picture',
  },
  subscriptions: { id: 'settings.accountSettings.profileGroup.subscriptions', de: 'Abonnements', en: 'Subscriptions' },
  profile: { id: 'settings.accountSettings.profileGroup.title', de: 'Dein Account', en: 'Your account' },
  email: { id: 'settings.accountSettings.verifiedDataGroup.email', de: 'E-Mail-Adresse', en: 'Email address' },
  emailFallback: {
    id: 'settings.accountSettings.verifiedDataGroup.email.fallback',
    de: 'Jetzt verifizieren',
    en: 'Verify now',
  },
  mobile: { id: 'settings.accountSettings.verifiedDataGroup.mobile', de: 'Handynummer', en: 'Mobile number' },
  mobileFallback: {
    id: 'settings.accountSettings.verifiedDataGroup.mobile.fallback',
    de: 'Jetzt verifizieren',
    en: 'Verify now',
  },
  notPublic: {
    id: 'settings.accountSettings.verifiedDataGroup.subtitle',
    de: 'Diese Angaben sind öffentlich nicht einsehbar.',
    en: 'This information is not publicly available.',
  },
  verifiedData: {
    id: 'settings.accountSettings.verifiedDataGroup.title',
    de: 'Verifizierte Daten',
    en: 'Verified Data',
  },
});
