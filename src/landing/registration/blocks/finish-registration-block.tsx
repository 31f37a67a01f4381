/*
 * Submits the collected answers and renders what registrationStore.state says: a waiting animation
 * while ACTIVE, the phone verification if it is required, and an error otherwise. For the errors
 * listed in retryActions, the footer offers a button for another try. The phone verification is
 * loaded on demand, and if that fails, the store is told NOT_LOADED, which is one of those errors.
 */
import type { ComponentChildren } from 'preact';
import { loadWithRetries } from '../../common/load-with-retries.ts';
import { RichTextRender } from '../../common/rich-text.tsx';
import { Text } from '../../common/text.tsx';
import { useCell } from '../../common/use-cell.ts';
import { useLateComponent } from '../../common/use-late-component.ts';
import { useOnShown } from '../../common/use-on-shown.ts';
import type { PhoneVerifyBlock } from '../../phone-verify/phone-verify-configuration.ts';
import type { BlockProps } from '../block-props.ts';
import type { FinishRegistrationBlock } from '../configuration.ts';
import { findErrorMessage } from '../error-message.ts';
import { InlineMarkup } from '../inline-markup.tsx';
import { registrationStore } from '../registration-store.ts';
import { loginAfterRegistration, retryRegistration, submitRegistration } from '../submission.ts';
import { useFooter } from '../use-footer.ts';
import './finish-registration-block.css';

/** The errors that offer a second try, with the action for it. */
const retryActions: Record<string, () => Promise<void> | void> = {
  LOGIN_FAILED: loginAfterRegistration,
  NOT_SENT: retryRegistration,
  NOT_LOADED: () => location.reload(),
};

/** Sends the registration, and shows its progress and result. */
export function FinishRegistration({ block }: BlockProps<FinishRegistrationBlock>) {
  const state = useCell(registrationStore.state);
  const errorText = useCell(registrationStore.errorText);
  // Undefined for a state without an entry, such as ACTIVE. The Record type doesn't show this, but
  // the choice of the footer depends on it.
  const tryAgain = retryActions[state];
  useFooter(
    tryAgain
      ? {
          mode: 'NextButtonWithoutProgressBar',
          buttonInitiallyEnabled: true,
          buttonLabel: block.tryAgainLabel,
          // The wrapper calls the action without the advance callback that a nextHandler receives.
          nextHandler: () => tryAgain(),
        }
      : { mode: 'Final' },
    state,
  );
  useOnShown(() => {
    // Submits only from ACTIVE, so showing this step in another state, such as after an error,
    // doesn't send the data again.
    if (registrationStore.state.value === 'ACTIVE') submitRegistration(registrationStore.data.value);
  });

  if (state === 'ACTIVE') {
    return (
      <Waiting>
        <Text>{block.loggingInLabel}</Text>
      </Waiting>
    );
  }
  if (state === 'VERIFICATION_REQUIRED') return <LatePhoneVerify block={block.phoneVerify[0]} />;
  // A text in errorText takes precedence over this configured message. With neither, only the
  // image is shown.
  const message = findErrorMessage(state, block.errorMessages);
  return (
    <>
      <img class="finish-error" src={block.errorImage.filename} alt="" />
      {errorText ? <InlineMarkup text={errorText} /> : message && <RichTextRender block={{ text: message }} />}
    </>
  );
}

function Waiting({ children }: { children?: ComponentChildren }) {
  return (
    <div class="waiting">
      <div class="marbles">
        <i />
        <i />
        <i />
      </div>
      {children}
    </div>
  );
}

export const loadPhoneVerify = async () => (await import('../../phone-verify/phone-verify.tsx')).default;

function LatePhoneVerify({ block }: { block: PhoneVerifyBlock }) {
  // Passes the loading function itself and not a promise, so that each try can start a new import.
  // Until the component is there, the marbles are shown without a text.
  const PhoneVerify = useLateComponent(
    () => loadWithRetries(loadPhoneVerify),
    () => registrationStore.setRegistrationError('NOT_LOADED'),
  );
  return PhoneVerify ? <PhoneVerify block={block} /> : <Waiting />;
}
