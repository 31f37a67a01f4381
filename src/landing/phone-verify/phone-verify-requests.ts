import { postForm } from '../common/post-form.ts';
import { registrationStore } from '../registration/registration-store.ts';
import {
  buildRegistrationParams,
  logInIfRegistered,
  readRegistrationError,
  registrationPath,
  submitFullRegistration,
  welcomeMember,
} from '../registration/submission.ts';
import { phoneVerifyAnalytics } from './phone-verify-analytics.ts';
import { phoneVerifyStore } from './phone-verify-store.ts';

/** Requests a PIN for the entered number. */
export async function requestVerificationPin(): Promise<void> {
  try {
    const { status, regId } = await postForm<{ status?: string; regId?: unknown }>(registrationPath, {
      submitElement: 'phone-verify',
      ...phoneVerifyStore.state.value.phoneNumber,
    });
    if (status) phoneVerifyStore.showError(status);
    else phoneVerifyStore.setRegId(regId);
  } catch (failure) {
    offerAnotherTry(failure);
  }
}

/** Keeps the newcomer's answers after a network failure. The verification starts again with the next try. */
function offerAnotherTry(failure: unknown) {
  console.error(failure);
  if (registrationStore.isMember) return;
  phoneVerifyStore.setPinEntering(); // no PIN is being checked any more
  registrationStore.setRegistrationError('NOT_SENT');
}

const pinErrors = ['VERIFICATION_CODE_WRONG', 'VERIFICATION_CODE_EXPIRED', 'VERIFICATION_TOO_MANY_RETRIES'];

/** Sends the registration again, this time with the PIN. */
export async function verifyPhoneCode({ code }: { code: string }): Promise<void> {
  const data = registrationStore.data.value;
  try {
    const answer = await submitFullRegistration({
      ...(await buildRegistrationParams(data)),
      phoneVerificationRegId: phoneVerifyStore.state.value.regId ?? '',
      phoneVerificationCode: code,
    });
    // The PIN was entered twice, and the first answer has completed the registration.
    if (registrationStore.isMember) return;
    const error = readRegistrationError(answer);
    if (!error) {
      phoneVerifyAnalytics.log('PhoneVerify_PinInput_VerificationCodeCorrect');
      await welcomeMember(answer, data);
      phoneVerifyStore.showSuccess();
    } else if (!answer.FormData && pinErrors.includes(error.key)) {
      phoneVerifyAnalytics.log('PhoneVerify_PinInput_%error%', { params: { error: error.key } });
      phoneVerifyStore.setPinError(error.key);
    } else if (!(await logInIfRegistered(error, data))) {
      registrationStore.setRegistrationError(error.key, error.text);
    }
  } catch (failure) {
    offerAnotherTry(failure);
  }
}
