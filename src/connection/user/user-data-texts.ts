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
});
