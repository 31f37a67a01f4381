import { Button } from '../common/button.tsx';
import { RichTextRender } from '../common/rich-text.tsx';
import { Text } from '../common/text.tsx';
import { useCell } from '../common/use-cell.ts';
import { useOnShown } from '../common/use-on-shown.ts';
import type { ErrorMessage } from '../registration/configuration.ts';
import { findErrorMessage } from '../registration/error-message.ts';
import { useFooter } from '../registration/use-footer.ts';
import { phoneVerifyAnalytics } from './phone-verify-analytics.ts';
import type { PhoneVerifyBlock } from './phone-verify-configuration.ts';
import { phoneVerifyStore } from './phone-verify-store.ts';

interface PhoneVerifyErrorProps {
  errorMessages?: readonly ErrorMessage[];
  phoneVerifyBlok: PhoneVerifyBlock;
}

/** Explains why the check failed. If the number was the reason, it can be changed. */
export function PhoneVerifyError({ errorMessages = [], phoneVerifyBlok }: PhoneVerifyErrorProps) {
  const { error = 'OTHER' } = useCell(phoneVerifyStore.state);
  const message = findErrorMessage(error, errorMessages);
  useFooter({ mode: 'Final' });
  useOnShown(() => phoneVerifyAnalytics.log(`PhoneVerify_Error_Shown_${error}`));

  return (
    <div class="phone-verify">
      <Text type="body2" as="div">
        {message && <RichTextRender block={{ text: message }} />}
      </Text>
      {error === 'PHONE_NUMBER_INVALID' && (
        <Button htmlType="button" onClick={phoneVerifyStore.changePhoneNumber}>
          {phoneVerifyBlok.PinInput[0].changeNumberLinkLabel}
        </Button>
      )}
    </div>
  );
}
