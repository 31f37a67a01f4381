/*
 * Shows the step in which the PIN from the text message is entered. PinCodeInput puts a complete
 * PIN into phoneVerifyStore, the subscription in PinInput notices the state ENTERED and passes the
 * PIN to verifyPhoneCode, and an error in the store is shown below the fields. ResendButton asks
 * for another PIN, but only once its countdown is done.
 */
import { RichTextRender } from '../common/rich-text.tsx';
import { Text } from '../common/text.tsx';
import { useCell } from '../common/use-cell.ts';
import { useOnShown } from '../common/use-on-shown.ts';
import { findErrorMessage } from '../registration/error-message.ts';
import { useFooter } from '../registration/use-footer.ts';
import { phoneVerifyAnalytics } from './phone-verify-analytics.ts';
import type { PinInputBlock } from './phone-verify-configuration.ts';
import { requestVerificationPin, verifyPhoneCode } from './phone-verify-requests.ts';
import { phoneVerifyStore } from './phone-verify-store.ts';
import { PinCodeInput } from './pin-code-input.tsx';
import { useCountdown } from './use-countdown.ts';

export function PinInput({ block }: { block: PinInputBlock }) {
  const { error, phoneNumber } = useCell(phoneVerifyStore.state);
  // Splitting lets the number be set in bold: "Sent to {{phoneNumber}}." gives "Sent to " and ".".
  // Without the placeholder, afterNumber is undefined and the number follows the whole subtitle.
  const [beforeNumber, afterNumber] = block.subtitle.split('{{phoneNumber}}');
  const message = error && findErrorMessage(error, block.errorMessages);

  useFooter({ mode: 'Final' });
  useOnShown(() => {
    phoneVerifyAnalytics.log('PhoneVerify_PinInput_Shown');
    return phoneVerifyStore.state.subscribe(({ status, pinInputState, pin = '' }) => {
      // The subscription hears every kind of state change, so both conditions are needed to send
      // only complete PINs.
      if (status === 'ENTER_PIN' && pinInputState === 'ENTERED') verifyPhoneCode({ code: pin });
    });
  });

  function changeNumber() {
    phoneVerifyAnalytics.log('PhoneVerify_PinInput_ChangePhoneNumberClicked');
    phoneVerifyStore.changePhoneNumber();
  }

  return (
    <div class="phone-verify">
      <Text as="h2" type="headline">
        {block.title}
      </Text>
      <div class="phone-subtitle">
        <Text>
          {beforeNumber}
          <b>{phoneNumber?.phoneNumber}</b>
          {afterNumber}
        </Text>
      </div>
      <PinCodeInput labelTemplate={block.codeInputLabel}>
        {message && (
          <Text as="div" state="error">
            <RichTextRender block={{ text: message }} />
          </Text>
        )}
      </PinCodeInput>
      {/* Changes of this step are read out by screen readers, but the countdown must not be. */}
      <div class="phone-foot" aria-live="off">
        <ResendButton block={block} />
        <button type="button" class="text-button" onClick={changeNumber}>
          <Text type="body2" state="highlighted" hoverUnderline>
            {block.changeNumberLinkLabel}
          </Text>
        </button>
      </div>
    </div>
  );
}

function ResendButton({ block }: { block: PinInputBlock }) {
  // The configured delay is multiplied by 1000, so "30" gives a duration of 30000.
  const countdown = useCountdown({ duration: Number(block.resendDelay) * 1000 });
  const mayResend = useCell(countdown.done);
  const timerText = useCell(countdown.timerText);

  function resend() {
    phoneVerifyAnalytics.log('PhoneVerify_PinInput_ResendCodeClicked');
    // Restarted without waiting for the request, so the delay counts from the click and not from
    // the answer.
    countdown.restart();
    requestVerificationPin();
  }

  return (
    <button type="button" class="text-button" disabled={!mayResend} onClick={resend}>
      <Text type="body2" state={mayResend ? 'highlighted' : 'tertiary'} hoverUnderline={mayResend}>
        {block.newPinButtonLabel}
        {!mayResend && ` (${timerText})`}
      </Text>
    </button>
  );
}
