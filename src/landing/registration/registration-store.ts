import { Cell } from '../common/cell.ts';
import { registrationAnalytics } from './funnel.ts';

/** The newcomer's answers so far. */
export interface RegistrationData {
  readonly age?: number;
  readonly password?: string;
  readonly nickname?: string;
  readonly interest?: string;
  readonly gender?: string;
  readonly privacyAgreed: boolean;
  readonly eroticChannelAgreed: string;
  readonly image?: ChosenImage;
}

export interface ChosenImage {
  readonly file: File;
  /** The picture as a data URL. */
  readonly base64Image: string;
}

const noAnswers: RegistrationData = {
  privacyAgreed: false,
  eroticChannelAgreed: 'RegistrationEroticContentDecision_Hide',
};

function createRegistrationStore() {
  const data = new Cell(noAnswers);
  /** "ACTIVE", or the error's key after the registration has failed. */
  const state = new Cell('ACTIVE');
  /** The service's own error message, if there is one. */
  const errorText = new Cell<string | undefined>(undefined);
  let isMember = false;

  function setRegistrationError(key: string, text?: string) {
    errorText.value = text;
    state.value = key;
  }

  return {
    data,
    state,
    errorText,
    setRegistrationError,
    /** True once the account exists. The answers can't be changed any more then. */
    get isMember() {
      return isMember;
    },
    init() {
      isMember = false;
      data.value = noAnswers;
      setRegistrationError('ACTIVE');
    },
    answer(answers: Partial<RegistrationData>) {
      data.value = { ...data.value, ...answers };
    },
    /** Restores the answers that were sent, in case they have been changed meanwhile. */
    becomeMember(answers: RegistrationData) {
      isMember = true;
      data.value = answers;
    },
    agreeToPrivacy() {
      data.value = { ...data.value, privacyAgreed: true };
      // The visitor may have declined before.
      if (state.value === 'REGISTRATION_ABORTED') setRegistrationError('ACTIVE');
    },
    /** Ends the registration, because the visitor doesn't consent. */
    abortRegistration() {
      data.value = { ...data.value, privacyAgreed: false };
      setRegistrationError('REGISTRATION_ABORTED');
      registrationAnalytics.log('Registration_AbortedByUser');
    },
  };
}

/** The registration on this page. */
export const registrationStore = createRegistrationStore();
