import { deviceStorage } from '#shared/device-storage.ts';
import { uploadProfilePhoto } from '../common/photo-upload.ts';
import { postForm } from '../common/post-form.ts';
import { executeRecaptcha } from '../common/recaptcha.ts';
import { chooseLoginHandler } from '../login/login-handler.ts';
import { requestLoginCheck } from '../login/login-requests.ts';
import { registrationAnalytics } from './funnel.ts';
import { type RegistrationData, registrationStore } from './registration-store.ts';
import { registrationWizard } from './wizard.ts';

/** The service's answer to a registration. It succeeded if both `errors` and `FormData` are missing. */
export interface RegistrationAnswer {
  /** The errors by field. */
  FormData?: { errors?: Record<string, FieldError> };
  errors?: { errorType?: string }[];
  JSONData?: { photoauthtoken?: string };
}

interface FieldError {
  error?: string;
  /** The service's own error message. */
  text?: string;
  suggestions?: string[];
}

/** All requests of the registration use this address. */
export const registrationPath = '/registration/registration_submit.html';

export function checkNickname(fields: { nick: string }): Promise<RegistrationAnswer> {
  return postForm(registrationPath, { submitElement: 'nick', ...fields });
}

export async function buildRegistrationParams(data: RegistrationData) {
  const { nick, password } = credentialsOf(data);
  return {
    nick,
    password,
    age: data.age ?? '',
    dsgvoQuestion: data.privacyAgreed,
    category: data.interest ?? '',
    platform: deviceStorage.getItem('platform') ?? 'web',
    recaptchaToken: (await executeRecaptcha()) ?? '',
    flags: [data.eroticChannelAgreed],
    gender: data.gender ?? '',
    uids: [deviceStorage.getItem('uid') ?? ''],
  };
}

type RegistrationParams = Awaited<ReturnType<typeof buildRegistrationParams>>;

/** Added to the registration if the newcomer has to verify a phone number. */
interface PhoneVerification {
  phoneVerificationRegId: unknown;
  phoneVerificationCode: string;
}

export function submitFullRegistration(
  fields: RegistrationParams & Partial<PhoneVerification>,
): Promise<RegistrationAnswer> {
  return postForm(registrationPath, {
    submitElement: 'fullRegV1',
    ...fields,
    flags: fields.flags.join(),
    uids: fields.uids.join(),
  });
}

let submission: Promise<void> | undefined;

/**
 * Registers the newcomer once per page. Later calls return the same promise, so that Back and Forward don't register
 * twice.
 */
export function submitRegistration(data: RegistrationData): Promise<void> {
  submission ??= submit(data);
  return submission;
}

/**
 * Repeats a registration after a network failure. The service may have created the account although its answer was
 * lost, so this tries to log in first.
 */
export async function retryRegistration(): Promise<void> {
  registrationStore.setRegistrationError('ACTIVE');
  const data = registrationStore.data.value;
  const token = await requestToken(data);
  if (token) return logIn(token, data);
  submission = submit(data);
  await submission;
}

async function submit(data: RegistrationData) {
  try {
    const answer = await submitFullRegistration(await buildRegistrationParams(data));
    const error = readRegistrationError(answer);
    if (error) {
      if (!(await logInIfRegistered(error, data))) failRegistration(error.key, error.text);
      return;
    }
    await welcomeMember(answer, data);
    await loginAfterRegistration();
  } catch (failure) {
    console.error(failure);
    failRegistration('OTHER');
    registrationStore.setRegistrationError('NOT_SENT');
  }
}

/**
 * Called when the service has refused a registration. An earlier request may have created the account: browsers repeat
 * interrupted requests, and people enter a PIN again while it is being checked.
 */
export async function logInIfRegistered({ key }: { key: string }, data: RegistrationData): Promise<boolean> {
  const token = key === 'ALREADY_EXISTS' ? await requestToken(data) : undefined;
  if (token) logIn(token, data);
  return token !== undefined;
}

/**
 * Returns undefined if the registration succeeded. Unknown answers count as errors too, so that nobody waits forever.
 */
export function readRegistrationError(answer: RegistrationAnswer): { key: string; text?: string } | undefined {
  if (!answer.errors && !answer.FormData) return undefined;
  const { error, text } = extractFormDataError(answer) ?? {};
  return { key: (answer.FormData ? error : answer.errors?.[0]?.errorType) || 'OTHER', text };
}

function extractFormDataError({ FormData: form }: RegistrationAnswer): FieldError | undefined {
  const errors = form?.errors ?? {};
  return errors.chatServer ?? errors.age ?? Object.values(errors)[0];
}

function failRegistration(key: string, text?: string) {
  registrationAnalytics.log('Registration_FailedBecause:%error%', { params: { error: key } });
  registrationStore.setRegistrationError(key, text);
}

/** Completes the registration. Also returns to the last step if the newcomer has gone back meanwhile. */
export async function welcomeMember(answer: RegistrationAnswer, data: RegistrationData) {
  registrationStore.becomeMember(data);
  registrationWizard.showLastStep();
  await uploadPhotoAfterRegistration(answer, data);
}

/** A failed upload is ignored: members can also choose a picture in the client. */
async function uploadPhotoAfterRegistration({ JSONData }: RegistrationAnswer, data: RegistrationData) {
  if (!data.image) return;
  await uploadProfilePhoto(data.image.file, { nick: credentialsOf(data).nick, otp: JSONData?.photoauthtoken ?? '' });
}

/** Logs the new member in. If that fails, the account exists all the same, and another try is offered. */
export async function loginAfterRegistration() {
  const data = registrationStore.data.value;
  const token = await requestToken(data);
  if (token) logIn(token, data);
  else registrationStore.setRegistrationError('LOGIN_FAILED');
}

async function requestToken(data: RegistrationData): Promise<string | undefined> {
  const { nick, password } = credentialsOf(data);
  const answer = await requestLoginCheck({ nick, pwd: password }).catch(console.error);
  return answer?.jwt;
}

function logIn(token: string, data: RegistrationData) {
  const { nick, password } = credentialsOf(data);
  chooseLoginHandler().handleJwtToken(token, nick, password, true);
}

function credentialsOf({ nickname = '', password = '' }: RegistrationData) {
  return { nick: nickname.trim(), password: password.trim() };
}
