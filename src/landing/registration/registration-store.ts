import { Cell } from '../common/cell.ts';
import { registrationAnalytics } from './funnel.ts';

/** What the newcomer has answered so far. */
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
  /** "ACTIVE" until the registration fails; then the error's key. */
  const state = new Cell('ACTIVE');
  /** The service's own words for the error, if it has some. */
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
    /** The service has made the account. Going back could only change answers that nobody asks for any more. */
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
    /** Keeps the answers that the account was made from, whatever was changed since they were sent. */
    becomeMember(answers: RegistrationData) {
      isMember = true;
      data.value = answers;
    },
    agreeToPrivacy() {
      data.value = { ...data.value, privacyAgreed: true };
      // Somebody who has declined before may have changed their mind.
      if (state.value === 'REGISTRATION_ABORTED') setRegistrationError('ACTIVE');
    },
    /** The newcomer doesn't consent, so there is nothing to send. */
    abortRegistration() {
      data.value = { ...data.value, privacyAgreed: false };
      setRegistrationError('REGISTRATION_ABORTED');
      registrationAnalytics.log('Registration_AbortedByUser');
    },
  };
}

/** A page holds one registration. */
export const registrationStore = createRegistrationStore();
