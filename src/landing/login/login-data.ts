/*
 * Describes the texts that the login card and its dialogs receive as props.
 */
import type { ForgotPasswordData } from './forgot-password-modal.tsx';

/** The texts of the login card. */
export interface LoginData {
  NicknameLabel: string;
  PasswordLabel: string;
  LoginbuttonLabel: string;
  ForgotPasswordLabel: string;
  registerLabel: string;
  ConvenienceLoginButtonLabel: string;
  ConvenienceCancelButtonLabel: string;
  loginErrorTitle: string;
  loginErrorText: string;
  loginErrorButtonLabel: string;
  lockedUserErrorTitle: string;
  loggedUserErrorPermanentMessage: string;
  /**
   * The placeholder `Date` is replaced by the end of the lock.
   */
  lockedUserErrorTemporaryMessage: string;
  lockedUserErrorReasonLabel: string;
  lockedUserErrorAdminLabel: string;
  ProfileImageFallback: { filename: string };
  /**
   * A list with exactly one entry, which the login card reads at index 0.
   */
  forgotPassword: [ForgotPasswordData];
}
