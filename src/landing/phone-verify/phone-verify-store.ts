import { Cell } from '../common/cell.ts';
import { registrationWizard } from '../registration/wizard.ts';

interface PhoneVerifyState {
  readonly status: 'ENTER_PHONE_NUMBER' | 'ENTER_PIN' | 'SUCCESS' | 'ERROR';
  readonly pinInputState: 'ENTER' | 'ENTERED' | 'SOFT_ERROR' | 'HARD_ERROR';
  readonly pin?: string;
  /** The key of the last failure. */
  readonly error?: string;
  readonly phoneNumber?: PhoneNumberEntry;
  /** By this the service knows which PIN it sent. */
  readonly regId?: unknown;
}

interface PhoneNumberEntry {
  /** With "+" and the calling code, without blanks. */
  readonly phoneNumber: string;
  /** The country chosen in the list; the number may have another calling code. */
  readonly regionCode: string;
}

const initialState: PhoneVerifyState = { status: 'ENTER_PHONE_NUMBER', pinInputState: 'ENTER' };

function createPhoneVerifyStore() {
  const state = new Cell(initialState);
  /** A number that is proved stays proved, whatever answer still comes late. */
  const change = (fields: Partial<PhoneVerifyState>) => {
    if (state.value.status !== 'SUCCESS') state.value = { ...state.value, ...fields };
  };

  return {
    state,
    /** Begins anew, but not for somebody who went back and forward while a PIN was being checked. */
    init() {
      const { status, pinInputState } = state.value;
      const isChecking = status === 'ENTER_PIN' && pinInputState === 'ENTERED';
      if (status !== 'SUCCESS' && !isChecking) state.value = { ...initialState };
    },
    setPhoneNumber: (phoneNumber: PhoneNumberEntry) => change({ phoneNumber }),
    setRegId: (regId: unknown) =>
      change({ regId, status: 'ENTER_PIN', pinInputState: 'ENTER', error: undefined, pin: undefined }),
    setPin: (pin: string) => change({ pin, pinInputState: 'ENTERED' }),
    /** Gives whether there was something to take back. */
    setPinEntering(): boolean {
      if (state.value.pinInputState === 'ENTER') return false;
      change({ pinInputState: 'ENTER', error: undefined });
      return true;
    },
    setPinError(error: string) {
      const mayTryAgain = error === 'VERIFICATION_CODE_WRONG';
      change({ error, pin: undefined, pinInputState: mayTryAgain ? 'SOFT_ERROR' : 'HARD_ERROR' });
      if (!mayTryAgain) registrationWizard.endWizard();
    },
    showError: (error: string) => change({ status: 'ERROR', error }),
    showSuccess: () => change({ status: 'SUCCESS' }),
    changePhoneNumber: () =>
      change({
        status: 'ENTER_PHONE_NUMBER',
        pinInputState: 'ENTER',
        error: undefined,
        pin: undefined,
        phoneNumber: undefined,
      }),
  };
}

export const phoneVerifyStore = createPhoneVerifyStore();
