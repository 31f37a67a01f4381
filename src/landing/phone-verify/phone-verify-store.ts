import { Cell } from '../common/cell.ts';
import { registrationWizard } from '../registration/wizard.ts';

interface PhoneVerifyState {
  readonly status: 'ENTER_PHONE_NUMBER' | 'ENTER_PIN' | 'SUCCESS' | 'ERROR';
  readonly pinInputState: 'ENTER' | 'ENTERED' | 'SOFT_ERROR' | 'HARD_ERROR';
  readonly pin?: string;
  /** The key of the last error. */
  readonly error?: string;
  readonly phoneNumber?: PhoneNumberEntry;
  /** Identifies the PIN for the service. */
  readonly regId?: unknown;
}

interface PhoneNumberEntry {
  /** With "+" and the calling code, without spaces. */
  readonly phoneNumber: string;
  /** The country selected in the list. The number may have another calling code. */
  readonly regionCode: string;
}

const initialState: PhoneVerifyState = { status: 'ENTER_PHONE_NUMBER', pinInputState: 'ENTER' };

function createPhoneVerifyStore() {
  const state = new Cell(initialState);
  /** Ignores all changes after a success, such as answers that arrive late. */
  const change = (fields: Partial<PhoneVerifyState>) => {
    if (state.value.status !== 'SUCCESS') state.value = { ...state.value, ...fields };
  };

  return {
    state,
    /**
     * Resets the state, unless the number is verified or a PIN is still being checked. Visitors may come back to this
     * step with Back and Forward.
     */
    init() {
      const { status, pinInputState } = state.value;
      const isChecking = status === 'ENTER_PIN' && pinInputState === 'ENTERED';
      if (status !== 'SUCCESS' && !isChecking) state.value = { ...initialState };
    },
    setPhoneNumber: (phoneNumber: PhoneNumberEntry) => change({ phoneNumber }),
    setRegId: (regId: unknown) =>
      change({ regId, status: 'ENTER_PIN', pinInputState: 'ENTER', error: undefined, pin: undefined }),
    setPin: (pin: string) => change({ pin, pinInputState: 'ENTERED' }),
    /** Discards the last PIN and its error, which clears the fields. */
    setPinEntering() {
      if (state.value.pinInputState !== 'ENTER') change({ pinInputState: 'ENTER', error: undefined });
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
