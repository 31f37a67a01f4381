import { deviceStorage } from '#shared/device-storage.ts';
import { uploadProfilePhoto } from '../common/photo-upload.ts';
import { postForm } from '../common/post-form.ts';
import { executeRecaptcha } from '../common/recaptcha.ts';
import { chooseLoginHandler } from '../login/login-handler.ts';
import { requestLoginCheck } from '../login/login-requests.ts';
import { registrationAnalytics } from './funnel.ts';
import { type RegistrationData, registrationStore } from './registration-store.ts';
import { registrationWizard } from './wizard.ts';

/** What the service says to a registration; without `errors` and `FormData` there is a new member. */
export interface RegistrationAnswer {
  /** Errors by the fields that they belong to. */
  FormData?: { errors?: Record<string, FieldError> };
  errors?: { errorType?: string }[];
  JSONData?: { photoauthtoken?: string };
}

interface FieldError {
  error?: string;
  /** The service's own words for it. */
  text?: string;
  suggestions?: string[];
}

/** One address for all questions of the registration. */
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

/** What a newcomer adds who has to prove a phone number. */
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

/** Makes the newcomer a member, once for the page: going back and forward must not register anybody twice. */
export function submitRegistration(data: RegistrationData): Promise<void> {
  submission ??= submit(data);
  return submission;
}

/**
 * Tries again after a lost line. The service may have made the account and only its answer got lost: then the newcomer
 * can log in already.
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
    // Browsers send a request again when its connection breaks. The account may have been made by the first one.
    const token = error?.key === 'ALREADY_EXISTS' ? await requestToken(data) : undefined;
    if (token) return logIn(token, data);
    if (error) return failRegistration(error.key, error.text);
    await welcomeMember(answer, data);
    await loginAfterRegistration();
  } catch (failure) {
    console.error(failure);
    failRegistration('OTHER');
    registrationStore.setRegistrationError('NOT_SENT');
  }
}

/** Whatever can't be read is an error too: nobody should wait for ever. */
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

/** Also calls back whoever has gone back to a question while the service made the account. */
export async function welcomeMember(answer: RegistrationAnswer, data: RegistrationData) {
  registrationStore.becomeMember(data);
  registrationWizard.showLastStep();
  await uploadPhotoAfterRegistration(answer, data);
}

/** Who has no picture afterwards can still choose one in the client. */
async function uploadPhotoAfterRegistration({ JSONData }: RegistrationAnswer, data: RegistrationData) {
  if (!data.image) return;
  await uploadProfilePhoto(data.image.file, { nick: credentialsOf(data).nick, otp: JSONData?.photoauthtoken ?? '' });
}

/** Whom the service doesn't let in at once, it may a moment later: there is a new member all the same. */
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
