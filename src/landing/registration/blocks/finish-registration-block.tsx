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
import { loginAfterRegistration, submitRegistration } from '../submission.ts';
import { useFooter } from '../use-footer.ts';
import './finish-registration-block.css';

/** Sends the answers and tells what became of them. */
export function FinishRegistration({ block }: BlockProps<FinishRegistrationBlock>) {
  const state = useCell(registrationStore.state);
  const errorText = useCell(registrationStore.errorText);
  useFooter(
    state === 'LOGIN_FAILED'
      ? {
          mode: 'NextButtonWithoutProgressBar',
          buttonInitiallyEnabled: true,
          buttonLabel: block.logInAgainLabel,
          nextHandler: () => loginAfterRegistration(),
        }
      : { mode: 'Final' },
    state,
  );
  useOnShown(() => {
    if (registrationStore.state.value === 'ACTIVE') submitRegistration(registrationStore.data.value);
  });

  if (state === 'ACTIVE') {
    return (
      <div class="logging-in">
        <div class="marbles">
          <i />
          <i />
          <i />
        </div>
        <Text>{block.loggingInLabel}</Text>
      </div>
    );
  }
  if (state === 'VERIFICATION_REQUIRED') return <LatePhoneVerify block={block.phoneVerify[0]} />;
  const message = findErrorMessage(state, block.errorMessages);
  return (
    <>
      <img class="finish-error" src={block.errorImage.filename} alt="" />
      {errorText ? <InlineMarkup text={errorText} /> : message && <RichTextRender block={{ text: message }} />}
    </>
  );
}

function LatePhoneVerify({ block }: { block: PhoneVerifyBlock }) {
  const PhoneVerify = useLateComponent(
    async () => (await import('../../phone-verify/phone-verify.tsx')).default,
    () => registrationStore.setRegistrationError('OTHER'),
  );
  return PhoneVerify ? <PhoneVerify block={block} /> : null;
}
