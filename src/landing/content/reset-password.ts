/*
 * Supplies the texts for setting a new password. The server error comes from the first
 * forgotPassword entry of the login texts, so both places share one wording and that entry must
 * exist.
 */
import type { ResetPasswordData } from '../login/reset-password.tsx';
import { loginData } from './login.ts';

export const resetPasswordData: ResetPasswordData = {
  headerLabel: 'Lege ein neues Passwort fest.',
  passwordFieldLabel: 'Neues Passwort',
  changePasswordButtonLabel: 'Passwort ändern',
  successTitle: 'Dein Passwort ist geändert.',
  successBodyText: 'Du kannst dich jetzt damit einloggen.',
  successButtonLabel: 'Zum Login',
  serverErrorText: loginData.forgotPassword[0].serverErrorText,
};
