import type { ErrorMessage } from '../registration/configuration.ts';

/** What the editors decide about the proof of a phone number. */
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
  /** Seconds before a new PIN may be asked for. */
  resendDelay: string;
  newPinButtonLabel: string;
  changeNumberLinkLabel: string;
  errorMessages: ErrorMessage[];
}

export interface PhoneVerifySuccessBlock {
  title: string;
  subtitle: string;
  redirectText: string;
  /** Seconds. */
  autoRedirectTime: string;
  submitButtonLabel: string;
}
