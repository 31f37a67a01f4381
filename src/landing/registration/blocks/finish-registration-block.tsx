import type { ComponentType } from 'preact';
import { useEffect, useState } from 'preact/hooks';
import { RichTextRender } from '../../common/rich-text.tsx';
import { Text } from '../../common/text.tsx';
import { useCell } from '../../common/use-cell.ts';
import { useOnShown } from '../../common/use-on-shown.ts';
import type { BlockProps } from '../block-props.ts';
import type { FinishRegistrationBlock, PhoneVerifyBlock } from '../configuration.ts';
import { findErrorMessage } from '../error-message.ts';
import { InlineMarkup } from '../inline-markup.tsx';
import { registrationStore } from '../registration-store.ts';
import { submitRegistration } from '../submission.ts';
import { useFooter } from '../use-footer.ts';
import './finish-registration-block.css';

/** Sends the answers and tells what became of them. */
export function FinishRegistration({ block }: BlockProps<FinishRegistrationBlock>) {
  const state = useCell(registrationStore.state);
  const errorText = useCell(registrationStore.errorText);
  useFooter({ mode: 'Final' });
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

/** Few newcomers have to prove a number, so its code comes only for them. */
function LatePhoneVerify({ block }: { block: PhoneVerifyBlock }) {
  const [PhoneVerify, setPhoneVerify] = useState<ComponentType<{ block: PhoneVerifyBlock }>>();
  useEffect(() => {
    import('../../phone-verify/phone-verify.tsx').then(module => setPhoneVerify(() => module.default), console.error);
  }, []);
  return PhoneVerify ? <PhoneVerify block={block} /> : null;
}
