import { useState } from 'preact/hooks';
import { Text } from '../common/text.tsx';
import { useOnShown } from '../common/use-on-shown.ts';
import { useFooter } from '../registration/use-footer.ts';
import { useNextEnabled } from '../registration/use-next-enabled.ts';
import { PhoneNumberField } from './phone-number-field.tsx';
import { phoneVerifyAnalytics } from './phone-verify-analytics.ts';
import type { PhoneNumberInputBlock } from './phone-verify-configuration.ts';
import { requestVerificationPin } from './phone-verify-requests.ts';

export function PhoneNumberInput({ block }: { block: PhoneNumberInputBlock }) {
  const [isValid, setValid] = useState(false);
  useFooter({
    mode: 'NextButtonWithoutProgressBar',
    buttonLabel: block.buttonLabel,
    nextHandler() {
      phoneVerifyAnalytics.log('PhoneVerify_NumberInputStep_NextButtonClicked');
      return requestVerificationPin();
    },
  });
  useNextEnabled(isValid);
  useOnShown(() => phoneVerifyAnalytics.log('PhoneVerify_NumberInputStep_Shown'));

  return (
    <div class="phone-verify">
      <Text as="h2" type="headline">
        {block.title}
      </Text>
      <div class="phone-subtitle">
        <Text>{block.subtitle}</Text>
      </div>
      <PhoneNumberField block={block} isValid={isValid} onValidChange={setValid} />
      <div class="phone-foot">
        <Text type="tiny" state="tertiary">
          {block.note1}
        </Text>
        <Text type="tiny" state="tertiary">
          {block.note2}
        </Text>
      </div>
    </div>
  );
}
