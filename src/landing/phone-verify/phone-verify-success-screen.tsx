import { fillPlaceholder } from '../common/fill-placeholder.ts';
import { Text } from '../common/text.tsx';
import { useCell } from '../common/use-cell.ts';
import { useOnShown } from '../common/use-on-shown.ts';
import { loginAfterRegistration } from '../registration/submission.ts';
import { useFooter } from '../registration/use-footer.ts';
import { registrationWizard } from '../registration/wizard.ts';
import { phoneVerifyAnalytics } from './phone-verify-analytics.ts';
import type { PhoneVerifySuccessBlock } from './phone-verify-configuration.ts';
import { useCountdown } from './use-countdown.ts';

/** Confirms the registration. The new member is logged in by the button or automatically after some seconds. */
export function PhoneVerifySuccess({ block }: { block: PhoneVerifySuccessBlock }) {
  const countdown = useCountdown({
    duration: Number(block.autoRedirectTime) * 1000,
    showMinutes: false,
    onDone: registrationWizard.nextStep,
  });
  const secondsLeft = useCell(countdown.timerText);
  useFooter({
    mode: 'NextButtonWithoutProgressBar',
    buttonInitiallyEnabled: true,
    buttonLabel: block.submitButtonLabel,
    nextHandler() {
      countdown.stop();
      phoneVerifyAnalytics.log('PhoneVerify_Success_Submit');
      return loginAfterRegistration();
    },
  });
  useOnShown(() => phoneVerifyAnalytics.log('PhoneVerify_Success_Shown'));

  return (
    <div class="phone-verify">
      <div class="phone-success" />
      <Text as="h2" type="headline">
        {block.title}
      </Text>
      <Text>{block.subtitle}</Text>
      <div aria-live="off">
        <Text>{fillPlaceholder(block.redirectText, 'secondsLeft', secondsLeft)}</Text>
      </div>
    </div>
  );
}
