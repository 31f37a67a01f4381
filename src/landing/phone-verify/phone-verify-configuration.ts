import type { ErrorMessage } from '../registration/configuration.ts';

/** The configuration of the phone number check, written by the site's editors. */
export interface PhoneVerifyBlock {
  component: 'PhoneVerify';
  PhoneNumberInput: [PhoneNumberInputBlock];
  PinInput: [PinInputBlock];
  PhoneVerifySuccess: [PhoneVerifySuccessBlock];
  PhoneVerifyError: ErrorMessage[];
}

export interface PhoneNumberInputBlock {
  title: string;
  subtitle: string;
  phoneNumberInputLabel: string;
  errorInvalidNumber: string;
  buttonLabel: string;
  note1: string;
  note2: string;
}

export interface PinInputBlock {
  title: string;
  subtitle: string;
  codeInputLabel: string;
  /** In seconds. The delay before a new PIN can be requested. */
  resendDelay: string;
  newPinButtonLabel: string;
  changeNumberLinkLabel: string;
  errorMessages: ErrorMessage[];
}

export interface PhoneVerifySuccessBlock {
  title: string;
  subtitle: string;
  redirectText: string;
  /** In seconds. */
  autoRedirectTime: string;
  submitButtonLabel: string;
}
